using System.Diagnostics;

namespace Tests.Desktop;

public sealed class BadInputTests
{
    [Theory]
    [InlineData("--fast", "There is no option '--fast'; --help lists them.")]
    [InlineData("--size 300x200", "--size needs a size from 960x540 to 3840x2160, not '300x200'.")]
    [InlineData("--seed", "--seed needs a value.")]
    [InlineData("--backend ftp://x", "--backend needs an address that begins with http:// or https://, not 'ftp://x'.")]
    public void EndsInOneClearLine(string arguments, string complaint) => AssertComplains(arguments, complaint);

    [Fact]
    public void NamesTheFolderThatCannotBe()
    {
        var folder = Path.Combine(Program, "game");
        AssertComplains($"--data \"{folder}\"", $"The game cannot keep anything in {folder}: ");
        // Only there the player's own folder can be elsewhere for once.
        if (OperatingSystem.IsLinux())
            AssertComplains("", "The game cannot keep anything in /dev/null/Lorvane: ");
    }

    /// <summary>The program's own folder holds its libraries; the copy beside the tests has the same ones.</summary>
    private static string Program => Path.Combine(AppContext.BaseDirectory, "Desktop.dll");

    private static void AssertComplains(string arguments, string complaint)
    {
        var start = new ProcessStartInfo("dotnet", $"exec \"{Program}\" {arguments}") { RedirectStandardError = true };
        // The player's own folder can't be written to.
        start.Environment["XDG_DATA_HOME"] = "/dev/null";
        using var run = Process.Start(start)!;
        var said = run.StandardError.ReadToEnd().TrimEnd();
        run.WaitForExit();
        Assert.NotEqual(0, run.ExitCode);
        Assert.Contains(said.Split('\n'), line => line.StartsWith(complaint, StringComparison.Ordinal));
        Assert.DoesNotContain("   at ", said);
    }
}
