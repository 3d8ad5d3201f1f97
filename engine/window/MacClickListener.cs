using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Stands before the methods with which the window takes its clicks.</summary>
internal sealed unsafe partial class MacClickListener : ClickListener
{
    private const string Objects = "/usr/lib/libobjc.A.dylib";

    /// <summary>For each button its press and its release. Touch pads have no middle one.</summary>
    private static readonly string[] Names = ["mouseDown:", "mouseUp:", "rightMouseDown:", "rightMouseUp:"];

    private static readonly int[] Heard = new int[Names.Length];

    /// <summary>The library's own methods, by their names as the system knows them. All windows share them, and they stay replaced.</summary>
    private static readonly Dictionary<nint, (int Number, nint Code)> Methods = [];

    /// <summary>Null if the window is made in another way than expected.</summary>
    public static MacClickListener? TryOpen()
    {
        if (!NativeLibrary.TryLoad(Objects, out _))
            return null;
        if (Methods.Count > 0)
            return new MacClickListener();
        var view = GetClass("GLFWContentView");
        var found = Array.ConvertAll(Names, name => GetMethod(view, GetName(name)));
        if (Array.Exists(found, static method => method == 0))
            return null;
        // Clicks come on this thread, and none before the window is asked for them.
        for (var i = 0; i < found.Length; i++)
            Methods[GetName(Names[i])] = (i, SetCode(found[i], &Hear));
        return new MacClickListener();
    }

    public override void Count(Span<int> presses, Span<int> releases)
    {
        for (var i = 0; i < Names.Length / 2; i++)
        {
            presses[i] += Heard[i * 2];
            releases[i] += Heard[i * 2 + 1];
        }
        Array.Clear(Heard);
    }

    public override void Dispose() => Array.Clear(Heard);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(nint view, nint name, nint click)
    {
        var (number, code) = Methods[name];
        Heard[number]++;
        // Moves are only told to the window in front. The click that brings it there would fall where the mouse was before.
        Send(view, GetName("mouseMoved:"), click);
        ((delegate* unmanaged[Cdecl]<nint, nint, nint, void>)code)(view, name, click);
    }

    [LibraryImport(Objects, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetName(string text);

    [LibraryImport(Objects, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetClass(string name);

    [LibraryImport(Objects, EntryPoint = "class_getInstanceMethod")]
    private static partial nint GetMethod(nint type, nint name);

    /// <summary>Returns the code that was there.</summary>
    [LibraryImport(Objects, EntryPoint = "method_setImplementation")]
    private static partial nint SetCode(nint method, delegate* unmanaged[Cdecl]<nint, nint, nint, void> code);

    [LibraryImport(Objects, EntryPoint = "objc_msgSend")]
    private static partial void Send(nint target, nint name, nint value);
}
