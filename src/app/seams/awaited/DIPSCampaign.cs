[NotBuilt]
public class DIPSCampaign
{
    /// <summary>What the caller of a pop-up waits for.</summary>
    public class DipsHandle;
}
