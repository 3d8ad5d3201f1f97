/// <summary>Hazards and moku shows.</summary>
[NotBuilt("hazards")]
public partial class Lorvane
{
    public void ClearMiniMokuFromPFToHUD(Card card, bool skipAnimDelays)
    {
    }

    public void ExpireMiniMokuFromPF(Card miniMokuCard)
    {
    }
}
