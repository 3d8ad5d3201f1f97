/// <summary>The price tag of more cards, which also shows what a perk takes off.</summary>
[NotBuilt]
public partial class MoreCardsCostUI : Component
{
    public void SetFreePrice()
    {
    }

    public void SetupPrice(string price)
    {
    }

    public void SetupPerkPrice(string price, string effect)
    {
    }
}
