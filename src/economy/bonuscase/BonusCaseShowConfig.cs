public partial class BonusCaseShowConfig
{
    public int trackId;

    /// <summary>From the level page to the overview.</summary>
    public bool enableBackButton;
    public bool enablePageButtons;
}
