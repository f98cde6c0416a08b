#include "sandbox/server/Server.h"
int main() {}
