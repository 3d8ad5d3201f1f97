/// <summary>How often the player has pressed the buttons of cards that one can buy.</summary>
public class ShopPlayerData
{
    public int numWildClicks;
    public int numVolcanoClicks;

    private static ShopPlayerData Current => PlayerData.GetPlayerData().shopPlayerData ??= new ShopPlayerData();

    public int GetNumWildClicks() => Current.numWildClicks;

    public int GetNumVolcanoClicks() => Current.numVolcanoClicks;

    public void UpdateWildClickCount() => Current.numWildClicks++;

    public void UpdateVolcanoClickCount() => Current.numVolcanoClicks++;

    public void ResetWildClickCount() => Reset(static data => data.numWildClicks = 0);

    public void ResetVolcanoClickCount() => Reset(static data => data.numVolcanoClicks = 0);

    private static void Reset(Action<ShopPlayerData> reset)
    {
        reset(Current);
        PlayerData.GetPlayerData().SaveAndSyncToServer(null);
    }
}
