using System.Reflection;
using System.Runtime.CompilerServices;

namespace Desktop;

/// <summary>
/// The runtime compiles a method when it is first called, which is felt when a screen comes up for the first time. So a quiet thread goes ahead and
/// has it done beside the first frames.
/// </summary>
internal static class EarlyCompiler
{
    private const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    private static int hasBegun;

    public static void Begin(params Assembly[] assemblies)
    {
        if (Interlocked.Exchange(ref hasBegun, 1) == 0)
            new Thread(() => Array.ForEach(assemblies, Compile)) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "Early compiler" }.Start();
    }

    private static void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (!type.ContainsGenericParameters)
                foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
                    Compile(method);
    }

    private static void Compile(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters || method is ConstructorInfo { IsStatic: true })
            return;
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception)
        {
            // What cannot be compiled shows when it is called.
        }
    }
}
