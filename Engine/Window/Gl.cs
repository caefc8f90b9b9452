/*
 * Gives the engine direct calls into OpenGL: constants under readable names, and one typed
 * function pointer for each entry point. Find fills the pointers when the class is initialized, no
 * later than the first read of one of them, by copying what raylib's loader has stored. The window
 * must therefore be open before that, since the fields are read-only and never looked up again.
 * Calls pass straight to the driver without marshalling or error checks, and act on the context
 * that is current on the calling thread.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The functions of OpenGL 3.3 that we draw with. Raylib finds them for the system when it opens the window and exports
/// the pointers, so this works wherever raylib does.
/// </summary>
internal static unsafe class Gl
{
    /// <summary>
    /// The three buffer bits are flags: join them with | to clear or blit several buffers in one
    /// call.
    /// </summary>
    public const int ColorBufferBit = 0x4000;
    public const int DepthBufferBit = 0x100;
    public const int StencilBufferBit = 0x400;
    /// <summary>
    /// From here to ScissorTest these are switches for Enable and Disable; how each test or blend
    /// works is set by its own function.
    /// </summary>
    public const int Blend = 0x0BE2;
    public const int CullFace = 0x0B44;
    public const int DepthTest = 0x0B71;
    public const int StencilTest = 0x0B90;
    public const int ScissorTest = 0x0C11;
    public const int Clockwise = 0x0900;
    public const int Front = 0x0404;
    public const int Back = 0x0405;
    /// <summary>
    /// Zero and One are blend factors, passed as they are. Zero is also a valid stencil operation,
    /// which sets the stored value to 0.
    /// </summary>
    public const int Zero = 0;
    public const int One = 1;
    public const int DestinationColor = 0x0306;
    /// <summary>
    /// With One as the source factor this blends colours already multiplied by their alpha.
    /// </summary>
    public const int OneMinusSourceAlpha = 0x0303;
    public const int LessOrEqual = 0x0203;
    public const int Equal = 0x0202;
    public const int Keep = 0x1E00;
    /// <summary>
    /// Increase and Decrease stop at the largest value and at 0 instead of wrapping round.
    /// </summary>
    public const int Increase = 0x1E02;
    public const int Decrease = 0x1E03;
    public const int Triangles = 4;
    /// <summary>
    /// These types describe vertex components, indices and pixels alike, but DrawElements takes
    /// only the unsigned whole numbers as indices.
    /// </summary>
    public const int UnsignedByte = 0x1401;
    public const int SignedByte = 0x1400;
    public const int UnsignedShort = 0x1403;
    public const int UnsignedInt = 0x1405;
    public const int Float = 0x1406;
    public const int HalfFloat = 0x140B;
    public const int ArrayBuffer = 0x8892;
    /// <summary>
    /// The bound vertex array remembers this binding, but not that of ArrayBuffer, which is noted
    /// for each attribute when VertexAttributePointer is called.
    /// </summary>
    public const int ElementArrayBuffer = 0x8893;
    /// <summary>
    /// StaticDraw and StreamDraw are hints on how often the data changes; they forbid nothing.
    /// </summary>
    public const int StaticDraw = 0x88E4;
    public const int StreamDraw = 0x88E0;
    public const int VertexShader = 0x8B31;
    public const int FragmentShader = 0x8B30;
    public const int CompileStatus = 0x8B81;
    public const int LinkStatus = 0x8B82;
    public const int Texture2D = 0x0DE1;
    /// <summary>
    /// Unit n is FirstTextureUnit + n for ActiveTexture, but a sampler uniform takes the bare n:
    /// unit 3 is 0x84C3 here and 3 in Uniform1i.
    /// </summary>
    public const int FirstTextureUnit = 0x84C0;
    public const int MagnifyFilter = 0x2800;
    public const int ReduceFilter = 0x2801;
    /// <summary>
    /// The highest mipmap level that may be read. A texture with fewer levels than its reduce
    /// filter expects counts as incomplete and can't be sampled properly, so a shorter chain needs
    /// this set.
    /// </summary>
    public const int LastCopy = 0x813D;
    public const int WrapX = 0x2802;
    public const int WrapY = 0x2803;
    public const int Nearest = 0x2600;
    public const int Linear = 0x2601;
    /// <summary>
    /// Picks the nearest mipmap level and filters linearly within it. Valid for ReduceFilter only,
    /// since enlarging never uses smaller copies.
    /// </summary>
    public const int LinearOfNearestCopy = 0x2701;
    public const int Repeat = 0x2901;
    public const int ClampToEdge = 0x812F;
    /// <summary>
    /// Red and Rgba tell how the pixels in our memory are laid out; the sized names after them tell
    /// how the texture stores them.
    /// </summary>
    public const int Red = 0x1903;
    public const int Rgba = 0x1908;
    public const int R8 = 0x8229;
    public const int Rgba8 = 0x8058;
    public const int Rgba16F = 0x881A;
    public const int DepthStencil = 0x84F9;
    public const int Depth24Stencil8 = 0x88F0;
    public const int UnsignedInt24And8 = 0x84FA;
    /// <summary>
    /// Rows in our memory start at multiples of this many bytes, 4 unless changed. A one-byte
    /// picture 5 pixels wide then takes 8 bytes a row, so tightly packed rows need 1.
    /// </summary>
    public const int UnpackAlignment = 0x0CF5;
    public const int PackAlignment = 0x0D05;
    /// <summary>
    /// Binding to this sets both the read and the draw target; the next two set one each, as a blit
    /// between two framebuffers needs.
    /// </summary>
    public const int Framebuffer = 0x8D40;
    public const int ReadFramebuffer = 0x8CA8;
    public const int DrawFramebuffer = 0x8CA9;
    public const int Renderbuffer = 0x8D41;
    public const int ColorAttachment = 0x8CE0;
    public const int DepthStencilAttachment = 0x821A;
    public const int FramebufferComplete = 0x8CD5;
    public const int Renderer = 0x1F01;

    /// <summary>
    /// The result is zero-terminated text that belongs to the driver: copy it, don't free it.
    /// </summary>
    public static readonly delegate* unmanaged<int, byte*> GetString = (delegate* unmanaged<int, byte*>)Find("glGetString");
    public static readonly delegate* unmanaged<int, void> Enable = (delegate* unmanaged<int, void>)Find("glEnable");
    public static readonly delegate* unmanaged<int, void> Disable = (delegate* unmanaged<int, void>)Find("glDisable");
    public static readonly delegate* unmanaged<int, int, void> BlendFunc = (delegate* unmanaged<int, int, void>)Find("glBlendFunc");
    /// <summary>
    /// Named apart from the constant CullFace, which switches culling on; this chooses the side
    /// that is dropped.
    /// </summary>
    public static readonly delegate* unmanaged<int, void> CullFaceMode = (delegate* unmanaged<int, void>)Find("glCullFace");
    public static readonly delegate* unmanaged<int, void> FrontFace = (delegate* unmanaged<int, void>)Find("glFrontFace");
    public static readonly delegate* unmanaged<int, void> DepthFunc = (delegate* unmanaged<int, void>)Find("glDepthFunc");
    /// <summary>
    /// OpenGL's booleans are single bytes, hence byte with 0 or 1. While the mask is 0, Clear
    /// leaves the depth buffer alone too.
    /// </summary>
    public static readonly delegate* unmanaged<byte, void> DepthMask = (delegate* unmanaged<byte, void>)Find("glDepthMask");
    /// <summary>
    /// Clear obeys this mask as well, so a channel that is switched off keeps its old content.
    /// </summary>
    public static readonly delegate* unmanaged<byte, byte, byte, byte, void> ColorMask = (delegate* unmanaged<byte, byte, byte, byte, void>)Find("glColorMask");
    /// <summary>
    /// Takes the comparison, the reference value and a mask that is applied to both the reference
    /// and the stored value.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, uint, void> StencilFunc = (delegate* unmanaged<int, int, uint, void>)Find("glStencilFunc");
    /// <summary>
    /// The three operations are for a failed stencil test, a failed depth test, and both passed, in
    /// this order.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, void> StencilOp = (delegate* unmanaged<int, int, int, void>)Find("glStencilOp");
    public static readonly delegate* unmanaged<int, int, int, int, void> Viewport = (delegate* unmanaged<int, int, int, int, void>)Find("glViewport");
    /// <summary>
    /// Counts from the lower left corner, as Viewport does. Unlike the viewport, an enabled scissor
    /// also limits Clear and BlitFramebuffer.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, void> Scissor = (delegate* unmanaged<int, int, int, int, void>)Find("glScissor");
    public static readonly delegate* unmanaged<float, float, float, float, void> ClearColor = (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");
    public static readonly delegate* unmanaged<void> Flush = (delegate* unmanaged<void>)Find("glFlush");
    /// <summary>
    /// Waits until the commands given so far are done, where Flush only sends them on their way.
    /// </summary>
    public static readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Find("glFinish");
    public static readonly delegate* unmanaged<int, void> Clear = (delegate* unmanaged<int, void>)Find("glClear");
    public static readonly delegate* unmanaged<int, int, void> PixelStore = (delegate* unmanaged<int, int, void>)Find("glPixelStorei");
    /// <summary>
    /// Reads from the bound read framebuffer, bottom row first. The memory must have room for all
    /// rows, including the padding that PackAlignment asks for.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, void*, void> ReadPixels = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)Find("glReadPixels");

    /// <summary>
    /// Gen and Delete functions take a count and a pointer to that many names. Deleting the name 0
    /// does nothing.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint*, void> GenTextures = (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteTextures = (delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures");
    /// <summary>
    /// Binds to the unit that ActiveTexture chose last, so choose the unit first.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint, void> BindTexture = (delegate* unmanaged<int, uint, void>)Find("glBindTexture");
    public static readonly delegate* unmanaged<int, void> ActiveTexture = (delegate* unmanaged<int, void>)Find("glActiveTexture");
    /// <summary>
    /// In order: target, level, stored format, width, height, border (which must be 0), then
    /// format, type and address of the pixels. A null address only reserves the storage and leaves
    /// its content undefined.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D");
    /// <summary>
    /// Overwrites a rectangle of storage that TexImage has made; it can't enlarge the texture.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexSubImage = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexSubImage2D");
    public static readonly delegate* unmanaged<int, int, int, void> TexParameter = (delegate* unmanaged<int, int, int, void>)Find("glTexParameteri");
    /// <summary>
    /// Computes the smaller levels from the base level as it is now, so call it again after the
    /// pixels change.
    /// </summary>
    public static readonly delegate* unmanaged<int, void> GenerateMipmap = (delegate* unmanaged<int, void>)Find("glGenerateMipmap");

    public static readonly delegate* unmanaged<int, uint*, void> GenFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers");
    /// <summary>
    /// The name 0 stands for the window's own framebuffer.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint, void> BindFramebuffer = (delegate* unmanaged<int, uint, void>)Find("glBindFramebuffer");
    public static readonly delegate* unmanaged<int, int, int, uint, int, void> FramebufferTexture = (delegate* unmanaged<int, int, int, uint, int, void>)Find("glFramebufferTexture2D");
    public static readonly delegate* unmanaged<int, int, int, uint, void> FramebufferRenderbuffer = (delegate* unmanaged<int, int, int, uint, void>)Find("glFramebufferRenderbuffer");
    /// <summary>
    /// Anything but FramebufferComplete means that drawing into the bound framebuffer fails.
    /// </summary>
    public static readonly delegate* unmanaged<int, int> CheckFramebufferStatus = (delegate* unmanaged<int, int>)Find("glCheckFramebufferStatus");
    /// <summary>
    /// Takes two opposite corners of the source, two of the destination, the buffer bits and a
    /// filter. Depth and stencil can be copied with Nearest only.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");
    public static readonly delegate* unmanaged<int, void> DrawBuffer = (delegate* unmanaged<int, void>)Find("glDrawBuffer");
    public static readonly delegate* unmanaged<int, void> ReadBuffer = (delegate* unmanaged<int, void>)Find("glReadBuffer");
    public static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    public static readonly delegate* unmanaged<int, uint, void> BindRenderbuffer = (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
    /// <summary>
    /// This is the multisample form: the second argument is the number of samples, and 0 gives an
    /// ordinary buffer.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, void> RenderbufferStorage = (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");

    public static readonly delegate* unmanaged<int, uint*, void> GenVertexArrays = (delegate* unmanaged<int, uint*, void>)Find("glGenVertexArrays");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteVertexArrays = (delegate* unmanaged<int, uint*, void>)Find("glDeleteVertexArrays");
    public static readonly delegate* unmanaged<uint, void> BindVertexArray = (delegate* unmanaged<uint, void>)Find("glBindVertexArray");
    public static readonly delegate* unmanaged<int, uint*, void> GenBuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteBuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteBuffers");
    public static readonly delegate* unmanaged<int, uint, void> BindBuffer = (delegate* unmanaged<int, uint, void>)Find("glBindBuffer");
    /// <summary>
    /// Sizes are in bytes. Each call replaces the whole storage, while BufferSubData writes into a
    /// range that must lie within it.
    /// </summary>
    public static readonly delegate* unmanaged<int, nint, void*, int, void> BufferData = (delegate* unmanaged<int, nint, void*, int, void>)Find("glBufferData");
    public static readonly delegate* unmanaged<int, nint, nint, void*, void> BufferSubData = (delegate* unmanaged<int, nint, nint, void*, void>)Find("glBufferSubData");
    public static readonly delegate* unmanaged<uint, void> EnableVertexAttribute = (delegate* unmanaged<uint, void>)Find("glEnableVertexAttribArray");
    /// <summary>
    /// The last argument is a byte offset into the bound ArrayBuffer, not an address. With the byte
    /// argument at 1, whole numbers are scaled, so an UnsignedByte of 255 arrives as 1.0.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, int, byte, int, nint, void> VertexAttributePointer = (delegate* unmanaged<uint, int, int, byte, int, nint, void>)Find("glVertexAttribPointer");
    /// <summary>
    /// Sets the value that the shader sees for an attribute whose array is not enabled.
    /// </summary>
    public static readonly delegate* unmanaged<uint, float, float, float, float, void> VertexAttribute = (delegate* unmanaged<uint, float, float, float, float, void>)Find("glVertexAttrib4f");
    /// <summary>
    /// The count is of indices, not triangles, and the offset is in bytes: starting at index 6 of
    /// UnsignedShort means 12.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, nint, void> DrawElements = (delegate* unmanaged<int, int, int, nint, void>)Find("glDrawElements");

    public static readonly delegate* unmanaged<int, uint> CreateShader = (delegate* unmanaged<int, uint>)Find("glCreateShader");
    /// <summary>
    /// Copies the text, so the memory can go after the call. Null for the lengths means that each
    /// string ends with a zero byte.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)Find("glShaderSource");
    /// <summary>
    /// Reports no failure itself: ask GetShader for CompileStatus, and GetProgram for LinkStatus
    /// after LinkProgram.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> CompileShader = (delegate* unmanaged<uint, void>)Find("glCompileShader");
    public static readonly delegate* unmanaged<uint, int, int*, void> GetShader = (delegate* unmanaged<uint, int, int*, void>)Find("glGetShaderiv");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetShaderLog = (delegate* unmanaged<uint, int, int*, byte*, void>)Find("glGetShaderInfoLog");
    /// <summary>
    /// A shader still attached to a program is only marked, and goes once it is detached or the
    /// program is deleted.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> DeleteShader = (delegate* unmanaged<uint, void>)Find("glDeleteShader");
    public static readonly delegate* unmanaged<uint> CreateProgram = (delegate* unmanaged<uint>)Find("glCreateProgram");
    public static readonly delegate* unmanaged<uint, uint, void> AttachShader = (delegate* unmanaged<uint, uint, void>)Find("glAttachShader");
    public static readonly delegate* unmanaged<uint, void> LinkProgram = (delegate* unmanaged<uint, void>)Find("glLinkProgram");
    public static readonly delegate* unmanaged<uint, int, int*, void> GetProgram = (delegate* unmanaged<uint, int, int*, void>)Find("glGetProgramiv");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetProgramLog = (delegate* unmanaged<uint, int, int*, byte*, void>)Find("glGetProgramInfoLog");
    public static readonly delegate* unmanaged<uint, void> UseProgram = (delegate* unmanaged<uint, void>)Find("glUseProgram");
    public static readonly delegate* unmanaged<uint, void> DeleteProgram = (delegate* unmanaged<uint, void>)Find("glDeleteProgram");
    /// <summary>
    /// Needs a linked program and a zero-terminated name. Gives -1 for a uniform the program
    /// doesn't use, and the Uniform functions silently ignore that location.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*, int> GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)Find("glGetUniformLocation");
    /// <summary>
    /// Uniform functions write to the program in use, so UseProgram comes first.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, void> Uniform1i = (delegate* unmanaged<int, int, void>)Find("glUniform1i");
    public static readonly delegate* unmanaged<int, float, void> Uniform1f = (delegate* unmanaged<int, float, void>)Find("glUniform1f");
    public static readonly delegate* unmanaged<int, float, float, void> Uniform2f = (delegate* unmanaged<int, float, float, void>)Find("glUniform2f");
    public static readonly delegate* unmanaged<int, float, float, float, void> Uniform3f = (delegate* unmanaged<int, float, float, float, void>)Find("glUniform3f");
    public static readonly delegate* unmanaged<int, float, float, float, float, void> Uniform4f = (delegate* unmanaged<int, float, float, float, float, void>)Find("glUniform4f");
    /// <summary>
    /// The count is of vectors, so the address must lead to four times as many floats.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, float*, void> Uniform4fv = (delegate* unmanaged<int, int, float*, void>)Find("glUniform4fv");
    /// <summary>
    /// With 0 for the byte the 16 floats are read column by column, with 1 row by row.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, byte, float*, void> UniformMatrix = (delegate* unmanaged<int, int, byte, float*, void>)Find("glUniformMatrix4fv");

    /// <summary>
    /// Looks up one entry point by its OpenGL name. A missing library or export throws, which makes
    /// the initialization of the whole class fail, not just one field.
    /// </summary>
    private static nint Find(string name)
    {
        // Loading again yields the same library. It is never released here, so the pointers stay
        // valid.
        var library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        // The export, glad_glClear for example, is a variable that holds the function's address,
        // so it has to be read once more to get the function.
        return *(nint*)NativeLibrary.GetExport(library, "glad_" + name);
    }
}
