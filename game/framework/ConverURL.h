#pragma once
#include <map>
#include <vector>
#include "engine/core/Object.h"

// Where the edition's packaged files lie, and which of them have a newer downloaded copy.
class ConverURL : public Object {
public:
    std::string AssetsRoot;                                      // of the application's files, ends in "/"
    std::map<std::string, std::string, std::less<>> update_dic;  // path, and bare file name → its copy in the storage folder
    std::string down_url;                                        // where changed files come from
    struct Listed {
        std::string path, md5;
    };
    std::vector<Listed> down_list;  // what the update descriptor lists, later what is to be downloaded
    std::string down_descriptor;    // the server's, as it was read: it is stored when its files are

    void useStored(const std::string& path) {
        update_dic[path] = path;
        update_dic[path.substr(path.find_last_of('/') + 1)] = path;
    }
    std::string conver(std::string_view path) const { return AssetsRoot + std::string(path); }
};
inline ConverURL& converURL() { return instance<ConverURL>(); }
