/*
 * Prints the lines of a fresh SeamReport, in their order.
 */
namespace Studio;

internal static class SeamList
{
    public static void Run(Workplace place, string[] arguments)
    {
        foreach (var line in new SeamReport().Lines())
            Console.WriteLine(line);
    }
}
