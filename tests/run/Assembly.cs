using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Vexo.ReflectionUtils;

// One engine runs in the process at a time, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>Each run of the tests keeps its files to itself, and takes them away at the end.</summary>
internal static class RunFolder
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "It has to come before any test.")]
    public static void Make()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-tests").FullName;
        Application.DataFolder = folder;
        // Some types of the tests play the part of the game's.
        ReachableTypes.Own.Add(typeof(RunFolder).Assembly);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
    }
}
