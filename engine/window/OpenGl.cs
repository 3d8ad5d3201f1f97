using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What rlgl has no call for.</summary>
internal static unsafe class OpenGl
{
    private const int Texture2D = 0x0DE1;
    private const int MaxLevel = 0x813D;

    private static readonly delegate* unmanaged<int, int, int, void> TexParameter = Find();

    /// <summary>Keeps the card from using smaller copies of a texture than this one; 0 is the texture itself.</summary>
    public static void LimitLevels(uint texture, int deepest)
    {
        if (TexParameter == null)
            return;
        Rlgl.EnableTexture(texture);
        TexParameter(Texture2D, MaxLevel, deepest);
        Rlgl.DisableTexture();
    }

    private static delegate* unmanaged<int, int, int, void> Find()
    {
        var library = OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
            : "libGL.so.1";
        return NativeLibrary.TryLoad(library, out var handle) && NativeLibrary.TryGetExport(handle, "glTexParameteri", out var call)
            ? (delegate* unmanaged<int, int, int, void>)call
            : null;
    }
}
