/*
 * Draws quads from textures through OpenGL ES 2. load brings in the vertices; then, for a batch,
 * show binds the texture of its page, use picks the shader program and quads draws a range of
 * those vertices. Textures are made when a page is first shown in this context, programs when a
 * combination of needs is first asked for. The calls rely on state that the constructor sets once
 * and leaves in place: the two bound buffers, the enabled attributes and blending for colours
 * already multiplied by alpha.
 */
#include "engine/display/Gpu.h"
#include <GLES2/gl2.h>
#include <cstddef>
#include <cstring>

namespace {
// 65536 vertices can be told apart, at four to a quad.
constexpr int quadsOfOneCall = 16384;           // an index has 16 bits
constexpr GLenum dxt1 = 0x83F0, dxt5 = 0x83F3;  // of GL_EXT_texture_compression_s3tc

enum VertexAttribute : GLuint { placeAttribute, texelAttribute, colourAttribute };

// Places come in pixels from the top left, while OpenGL counts from -1 to 1 and upwards: on a
// screen of 800 by 600, (400, 150) becomes (0, 0.5).
constexpr const char* placing = R"(
    attribute vec2 place, at;
    attribute vec4 colour;
    uniform vec2 screen;
    varying vec2 from;
    varying vec4 shade;
    void main() {
        from = at;
        shade = colour;
        gl_Position = vec4(place.x * 2.0 / screen.x - 1.0, 1.0 - place.y * 2.0 / screen.y, 0.0, 1.0);
    })";
// Only what a batch needs is computed for its pixels. A plain colour comes with a place left of the page.
constexpr const char* colouring = R"(
    precision mediump float;
    varying highp vec2 from;
    varying vec4 shade;
    uniform sampler2D page;
    uniform mat4 factors;
    uniform vec4 offsets;
    void main() {
        vec4 c = texture2D(page, from);
    #ifdef WHITE
        c = c.aaaa;
    #endif
    #ifdef MULTIPLY
        c.rgb *= c.a;
    #endif
    #ifdef PLAIN
        c = mix(c, vec4(1.0), step(from.x, -0.5));
    #endif
        c *= shade;
    #ifdef FILTER
        c.rgb /= max(c.a, 0.001);
        c = clamp(factors * c + offsets * step(0.002, c.a), 0.0, 1.0);
        c.rgb *= c.a;
    #endif
        gl_FragColor = c;
    })";

GLuint compile(GLenum kind, const std::string& text) {
    GLuint shader = glCreateShader(kind);
    const char* start = text.c_str();
    glShaderSource(shader, 1, &start, nullptr);
    glCompileShader(shader);
    GLint succeeded = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &succeeded);
    if (succeeded) return shader;
    char why[500] = "";
    glGetShaderInfoLog(shader, sizeof why, nullptr, why);
    throw std::runtime_error(std::string("a shader does not compile: ") + why);
}
}  // namespace

// The needs are bits, so their sum from 0 to 15 is the place in the table.
const Painter::Gpu::Program& Painter::Gpu::program(int needs) {
    Program& p = programs[needs];
    if (p.id) return p;
    p.id = glCreateProgram();
    std::string wanted;
    // The names go before the shader's text, where they switch its #ifdef parts on. WHITE is for
    // pages of alpha alone, whose colours would read as 0.
    for (auto [need, name] : {std::pair(multiply, "MULTIPLY"), {plain, "PLAIN"}, {filter, "FILTER"}, {white, "WHITE"}})
        if (needs & need) wanted += std::string("#define ") + name + "\n";
    for (auto shader : {compile(GL_VERTEX_SHADER, placing), compile(GL_FRAGMENT_SHADER, wanted + colouring)}) {
        glAttachShader(p.id, shader);
        // An attached shader is only marked here; it goes when the program is deleted.
        glDeleteShader(shader);
    }
    // Numbers given to attributes take effect at linking, so this must come first. As they are the
    // same in all programs, the arrays are enabled just once.
    glBindAttribLocation(p.id, placeAttribute, "place");
    glBindAttribLocation(p.id, texelAttribute, "at");
    glBindAttribLocation(p.id, colourAttribute, "colour");
    glLinkProgram(p.id);
    GLint succeeded = 0;
    glGetProgramiv(p.id, GL_LINK_STATUS, &succeeded);
    if (!succeeded) {
        char why[500] = "";
        glGetProgramInfoLog(p.id, sizeof why, nullptr, why);
        throw std::runtime_error(std::string("the shaders do not fit each other: ") + why);
    }
    auto place = [&](const char* name) { return glGetUniformLocation(p.id, name); };
    p.screen = place("screen");
    p.factors = place("factors");
    p.offsets = place("offsets");
    return p;
}

Painter::Gpu::Gpu() {
    // Needs a current context; without one the answer may be null.
    auto* extensions = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    hasBlocks = extensions && std::strstr(extensions, "GL_EXT_texture_compression_s3tc");
    std::vector<std::uint16_t> indices;
    // Each quad is two triangles that share the corners 1 and 2: the second quad has 4, 5, 6, 6,
    // 5, 7. The last index is 16383 · 4 + 3 = 65535, just within 16 bits.
    for (int i = 0; i < quadsOfOneCall; ++i)
        for (int corner : {0, 1, 2, 2, 1, 3})
            indices.push_back(std::uint16_t(i * 4 + corner));
    glGenBuffers(2, buffers);
    glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * 2), indices.data(), GL_STATIC_DRAW);
    for (auto attribute : {placeAttribute, texelAttribute, colourAttribute})
        glEnableVertexAttribArray(attribute);
    glEnable(GL_BLEND);
    // The source is added as it is, because its colours already hold their alpha: half transparent
    // red is (0.5, 0, 0, 0.5) and lets half of what lies below through.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Rows of alpha pages lie close together. With the usual alignment of 4, widths that are no
    // multiple of 4 would come out slanted.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
}
Painter::Gpu::~Gpu() {
    for (auto& p : programs)
        glDeleteProgram(p.id);
    glDeleteBuffers(2, buffers);
}

void Painter::Gpu::load(const std::vector<Vertex>& vertices) {
    // The bin is emptied after deleting, since OpenGL may hand out the same numbers again and a
    // second deletion would hit a new texture.
    if (!bin->empty()) {
        glDeleteTextures(GLsizei(bin->size()), bin->data());
        bin->clear();
    }
    // Replaces all earlier vertices, so what quads is given counts from the start of this list.
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size() * sizeof(Vertex)), vertices.data(), GL_STREAM_DRAW);
}

void Painter::Gpu::upload(Page& page) {
    Pixels made;
    // A page with `make` has its pixels made for this upload alone, and they are freed at the end;
    // others lend the ones they keep.
    if (page.make) Turn::run("texture", [&] { made = page.made(); });
    auto* pixels = page.make ? &made : &page.pixels;
    // Without the extension the blocks cannot be handed over, so they are unpacked first.
    if (pixels->inBlocks() && !hasBlocks) {
        made = pixels->plain();
        pixels = &made;
    }
    if (pixels->bytes.empty()) made.bytes.resize(size_t(page.width) * size_t(page.height) * 4);  // broken after all: clear
    if (pixels->inBlocks()) {
        glCompressedTexImage2D(GL_TEXTURE_2D, 0, pixels->format == Pixels::dxt5 ? dxt5 : dxt1, page.width, page.height, 0,
                               GLsizei(pixels->bytes.size()), pixels->bytes.data());
    } else {
        const GLenum format = pixels->format == Pixels::alpha ? GL_ALPHA : GL_RGBA;
        glTexImage2D(GL_TEXTURE_2D, 0, GLint(format), page.width, page.height, 0, format, GL_UNSIGNED_BYTE, pixels->bytes.data());
    }
    page.multiplied = pixels->multiplied;
    // The whole page has just gone up, so show need not send the changed rows again.
    page.changed = {};
}

void Painter::Gpu::show(Page& page, bool smooth) {
    // Another bin means that the page has no texture in this context yet, be it new or last shown
    // in another one.
    if (page.bin != bin) {
        page.bin = bin;
        glGenTextures(1, &page.id);
        glBindTexture(GL_TEXTURE_2D, page.id);
        // OpenGL ES 2 draws pages whose sides are no powers of two only with clamped edges and
        // without mipmaps; otherwise they read as black.
        for (auto side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
            glTexParameteri(GL_TEXTURE_2D, GLenum(side), GL_CLAMP_TO_EDGE);
        upload(page);
    } else
        glBindTexture(GL_TEXTURE_2D, page.id);
    if (!page.changed.empty()) {  // whole rows: they lie one behind the other
        // At one byte a pixel, a change at y = 40 of height 12 on a page 512 wide sends 6144 bytes
        // from byte 20480 on.
        int top = int(page.changed.y), rows = int(page.changed.h);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, top, page.width, rows, GL_ALPHA, GL_UNSIGNED_BYTE,
                        &page.pixels.bytes[size_t(top * page.width)]);
        page.changed = {};
    }
    // Set at each call, since one page may be drawn both ways. The minifying default would also
    // want mipmaps, which are not made.
    for (auto way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, GLenum(way), smooth ? GL_LINEAR : GL_NEAREST);
}

void Painter::Gpu::use(int needs, const ColourMatrix* matrix, Box screen) {
    auto& program = this->program(needs | (matrix ? filter : 0));
    glUseProgram(program.id);
    glUniform2f(program.screen, float(screen.w), float(screen.h));
    if (!matrix) return;
    float factors[16], offsets[4];
    // The matrix lies row by row, but OpenGL ES 2 takes columns and cannot turn it itself: row 1,
    // column 2 is read at 7 and written at 9.
    for (size_t row = 0; row < 4; ++row) {
        for (size_t column = 0; column < 4; ++column)
            factors[column * 4 + row] = float((*matrix)[row * 5 + column]);
        // Shader colours run from 0 to 1, so an addition of 51 becomes 0.2.
        offsets[row] = float((*matrix)[row * 5 + 4] / 255);
    }
    glUniformMatrix4fv(program.factors, 1, GL_FALSE, factors);
    glUniform4fv(program.offsets, 1, offsets);
}

void Painter::Gpu::quads(int first, int count) {
    // Each round moves the start of the vertices instead of the indices, which cannot count
    // further: 40000 quads go as 16384, 16384 and 7232.
    for (; count > 0; count -= quadsOfOneCall) {
        size_t start = size_t(first) * 4 * sizeof(Vertex);
        auto field = [&](GLuint at, int size, GLenum type, size_t offset) {
            // Bytes are scaled so that 255 arrives as 1; floats pass unchanged.
            glVertexAttribPointer(at, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                                  reinterpret_cast<void*>(start + offset));
        };
        field(placeAttribute, 2, GL_FLOAT, offsetof(Vertex, x));
        field(texelAttribute, 2, GL_FLOAT, offsetof(Vertex, u));
        field(colourAttribute, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colour));
        // With an index buffer bound, the null pointer means its beginning.
        glDrawElements(GL_TRIANGLES, std::min(count, quadsOfOneCall) * 6, GL_UNSIGNED_SHORT, nullptr);
        first += quadsOfOneCall;
    }
}
