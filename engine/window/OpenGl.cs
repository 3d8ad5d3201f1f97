using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What rlgl has no call for.</summary>
internal static unsafe class OpenGl
{
    private const int Texture2D = 0x0DE1;
    private const int MaxLevel = 0x813D;
    private const int Red = 0x1903;
    private const int Rgba = 0x1908;
    private const int Red8 = 0x8229;
    private const int Rgba8 = 0x8058;
    private const int UnsignedByte = 0x1401;

    private const int Vendor = 0x1F00;
    private const int Renderer = 0x1F01;
    private const int Version = 0x1F02;

    private static readonly nint Library = Open();
    private static readonly delegate* unmanaged<int, int, int, void> TexParameter = (delegate* unmanaged<int, int, int, void>)Find("glTexParameteri");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexSubImage =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexSubImage2D");

    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D");

    private static readonly delegate* unmanaged<int, byte*> GetText = (delegate* unmanaged<int, byte*>)Find("glGetString");

    /// <summary>Without it, textures have no smaller copies.</summary>
    public static bool CanFillLevels => TexParameter != null && TexSubImage != null && TexImage != null;

    /// <summary>For live configuration and reports.</summary>
    public static void DescribeCard() =>
        (Device.GraphicsVendor, Device.GraphicsName, Device.GraphicsVersion) = (TextOf(Vendor), TextOf(Renderer), TextOf(Version));

    /// <summary>
    /// Gives a texture its size and its smaller copies down to the deepest; 0 is the texture itself. The card has to know how many there will
    /// be before the first, or it reserves the memory twice.
    /// </summary>
    public static void Reserve(uint texture, int width, int height, int deepest, bool isGrey)
    {
        Rlgl.EnableTexture(texture);
        TexParameter(Texture2D, MaxLevel, deepest);
        for (var level = 0; level <= deepest; level++)
            TexImage(Texture2D, level, isGrey ? Red8 : Rgba8, width >> level, height >> level, 0, isGrey ? Red : Rgba, UnsignedByte, null);
        Rlgl.DisableTexture();
    }

    /// <summary>Fills rows of one of the smaller copies.</summary>
    public static void FillLevel(uint texture, int level, int top, int width, int height, bool isGrey, ReadOnlySpan<byte> rows)
    {
        Rlgl.EnableTexture(texture);
        fixed (byte* pixels = rows)
            TexSubImage(Texture2D, level, 0, top, width, height, isGrey ? Red : Rgba, UnsignedByte, pixels);
        Rlgl.DisableTexture();
    }

    private static string TextOf(int name) => GetText == null ? "" : Marshal.PtrToStringUTF8((nint)GetText(name)) ?? "";

    private static nint Open() =>
        NativeLibrary.TryLoad(
            OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1",
            out var library) ? library : 0;

    private static void* Find(string name) => Library != 0 && NativeLibrary.TryGetExport(Library, name, out var call) ? (void*)call : null;
}
