/// <summary>How often the player has tapped the buttons of the shop's cards during games.</summary>
public class ShopPlayerData : IStorable
{
    public int numWildClicks;
    public int numVolcanoClicks;

    public void UpdateWildClickCount() => numWildClicks++;

    public void UpdateVolcanoClickCount() => numVolcanoClicks++;

    public void ResetWildClickCount() => numWildClicks = 0;

    public void ResetVolcanoClickCount() => numVolcanoClicks = 0;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
