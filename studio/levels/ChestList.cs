/*
 * Runs the gift box simulator for the chests named in the arguments, in any case of letters, or
 * for all when none is named; the log's messages go to the console meanwhile.
 */
namespace Studio.Levels;

/// <summary>What each chest gives on average.</summary>
internal static class ChestList
{
    public static void Run(Workplace place, string[] arguments)
    {
        using var tables = new GameTables(place);
        new GameObject("Gift Boxes").AddComponent<GiftBoxRewardData>();
        Log.Sink = static entry => Console.WriteLine(entry.Message);
        foreach (var box in GiftBoxDBCfg.Inst!.giftboxes.Where(box => arguments.Length == 0 || arguments.Contains(box.giftboxId, StringComparer.OrdinalIgnoreCase)))
            GiftboxSimulator.Inst.Run(box.giftboxId);
        Log.Sink = static _ => { };
    }
}
