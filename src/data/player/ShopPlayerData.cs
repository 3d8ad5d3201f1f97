/// <summary>How often the player has tapped the buttons of the shop's cards during games. It travels with the record and is not kept here.</summary>
public class ShopPlayerData
{
    public int numWildClicks;
    public int numVolcanoClicks;

    public void UpdateWildClickCount() => numWildClicks++;

    public void UpdateVolcanoClickCount() => numVolcanoClicks++;

    public void ResetWildClickCount() => numWildClicks = 0;

    public void ResetVolcanoClickCount() => numVolcanoClicks = 0;
}
