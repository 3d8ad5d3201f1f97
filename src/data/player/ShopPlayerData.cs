/// <summary>How often the player has pressed the buttons of cards that one can buy.</summary>
public class ShopPlayerData
{
    public int numWildClicks;
    public int numVolcanoClicks;

    /// <summary>
    /// The counters are those of the local player's record, whichever instance a method is called
    /// on. The record is created and attached at first use.
    /// </summary>
    private static ShopPlayerData Current => PlayerData.GetPlayerData().shopPlayerData ??= new ShopPlayerData();

    public int GetNumWildClicks() => Current.numWildClicks;

    public int GetNumVolcanoClicks() => Current.numVolcanoClicks;

    /// <summary>
    /// Counts in memory and requests no save itself, unlike a reset.
    /// </summary>
    public void UpdateWildClickCount() => Current.numWildClicks++;

    public void UpdateVolcanoClickCount() => Current.numVolcanoClicks++;

    public void ResetWildClickCount() => Reset(ref Current.numWildClicks);

    public void ResetVolcanoClickCount() => Reset(ref Current.numVolcanoClicks);

    private static void Reset(ref int clicks)
    {
        // A counter already at zero needs no save and no sync.
        if (clicks == 0)
            return;
        clicks = 0;
        PlayerData.GetPlayerData().SaveAndSyncToServer(null);
    }
}
