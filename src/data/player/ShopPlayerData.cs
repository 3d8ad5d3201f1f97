public class ShopPlayerData
{
    public int numWildClicks;
    public int numVolcanoClicks;
}
