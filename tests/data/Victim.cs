using System.Diagnostics;

namespace Tests.Data;

/// <summary>A process of this assembly that is started to be killed.</summary>
internal static class Victim
{
    /// <param name="death">So many milliseconds after its first line, or, below 0, after the start; null leaves it alone.</param>
    /// <returns>What it has said.</returns>
    public static List<string> Run(string folder, int? death, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["TMPDIR"] = folder, ["TMP"] = folder },
        };
        using var program = Process.Start(start)!;
        using var timer = new Timer(_ => program.Kill());
        if (death is { } early and < 0)
            timer.Change(-early, Timeout.Infinite);
        var said = new List<string>();
        while (program.StandardOutput.ReadLine() is { } line)
        {
            if (said.Count == 0 && death is { } late and >= 0)
                timer.Change(late, Timeout.Infinite);
            said.Add(line);
        }
        program.WaitForExit();
        return said;
    }

    /// <summary>Nobody would end it once the test has gone.</summary>
    public static void EndWithTheTest() => new Thread(static () =>
    {
        Console.In.Read();
        Environment.Exit(1);
    }) { IsBackground = true }.Start();
}
