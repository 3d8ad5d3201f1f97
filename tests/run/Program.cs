using Tests.Data;

namespace Tests;

/// <summary>What the assembly does when it is started by itself. <c>dotnet test</c> and editors need none of it.</summary>
internal static class Program
{
    public static int Main(string[] arguments) => arguments switch
    {
        ["killed", .. var rest] => KilledProgram.Run(rest),
        ["robbed", .. var rest] => Road.KilledCustomer.Run(rest),
        ["won", .. var rest] => Road.KilledWinner.Run(rest),
        ["look", var place] => Looking.LookService.Run(place),
        ["work"] => TestWorker.Run(),
        _ => new TestRun(arguments).Run(),
    };
}
