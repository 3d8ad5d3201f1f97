/// <summary>One reward as its own screen shows it.</summary>
public class SingleRewardSequenceData(IRewardItem? rewardItem, string rewardText, string rewardCount, string rewardDescription,
    string rewardItemForAnalytic, Sprite? rewardImage, Material? mat, bool showFccBg, bool showBetupV2Day, bool showBetupV2Night)
{
    /// <summary>
    /// Written as within a sentence: the screen makes a heading of it, and analytics gets it
    /// unchanged.
    /// </summary>
    public string rewardText = rewardText;
    public string rewardCount = rewardCount;

    /// <summary>May be empty.</summary>
    public string rewardDescription = rewardDescription;
    public string rewardItemForAnalytic = rewardItemForAnalytic;
    public Sprite? rewardImage = rewardImage;
    public Material? mat = mat;
    /// <summary>
    /// Picks the fcc background and card faces over the default ones.
    /// </summary>
    public bool showFccBg = showFccBg;
    public bool showBetupV2Day = showBetupV2Day;
    public bool showBetupV2Night = showBetupV2Night;
    /// <summary>
    /// Also needed after showing, as the screen unloads its decoration icons when destroyed.
    /// </summary>
    public IRewardItem? rewardItem = rewardItem;
}
