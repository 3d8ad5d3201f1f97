public class ShopPlayerData : IStorable
{
    public int numWildClicks;
    public int numVolcanoClicks;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
