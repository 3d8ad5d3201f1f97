/// <summary>
/// Draws the small parts of the waterfall panel: the words on a badge and the shutters over
/// finished steps. For a badge, WaterfallBadgeView passes its configuration to a
/// WaterfallBadgeController, which hides the old texts, splits the new one and calls back into the
/// view. For the steps, WaterfallOfferCompleteView compares each check view's id with the level and
/// opens or closes its group.
/// </summary>
public interface IWaterfallBadgeView
{
    void SetUpController(IWaterfallBadgeCfg? badgeCfg);

    void HideAllTextElements();

    void SetAndShowSingleLineBadgeText(string text);

    void SetAndShowMultiLineBadgeText(string[] texts);
}

/// <summary>A few words on a step: one on a line, several below each other.</summary>
public class WaterfallBadgeView : Component, IWaterfallBadgeView
{
    public Label[] MultiLineTexts = [];

    [OptionalReference]
    public Label? SingleLineText;

    private WaterfallBadgeController? controller;

    /// <summary>
    /// The controller is made on the first call and used again, so a badge can be set up
    /// repeatedly.
    /// </summary>
    public void SetUpController(IWaterfallBadgeCfg? badgeCfg) => (controller ??= new WaterfallBadgeController(this)).SetUp(badgeCfg);

    public void HideAllTextElements()
    {
        foreach (var line in MultiLineTexts)
            line.GameObject.SetActive(false);
        SingleLineText.OrNull()?.GameObject.SetActive(false);
    }

    public void SetAndShowSingleLineBadgeText(string text)
    {
        if (SingleLineText.OrNull() is { } line)
        {
            Show(line, text);
            return;
        }
        // Without a single line label, the text goes into the first of the multi-line labels, and
        // the error below reports the prefab. Several such labels also cause the mismatch error.
        SetAndShowMultiLineBadgeText([text]);
        HOKU.Error("Trying to set waterfall badge text on single line but no single line element", HOKU.Topic.ANNOUNCEMENT);
    }

    public void SetAndShowMultiLineBadgeText(string[] texts)
    {
        // Zip stops at the shorter side. Three words on two labels lose the last word; two words
        // on three labels leave the third hidden, because HideAllTextElements ran before. Both
        // cases log an error.
        foreach (var (line, text) in MultiLineTexts.Zip(texts))
            Show(line, text);
        if (MultiLineTexts.Length != texts.Length)
            HOKU.Error("Mismatch in waterfall offer text length for badges", HOKU.Topic.ANNOUNCEMENT);
    }

    private static void Show(Label line, string text)
    {
        line.GameObject.SetActive(true);
        line.Text = text;
    }
}

public class WaterfallBadgeController(IWaterfallBadgeView view)
{
    public void SetUp(IWaterfallBadgeCfg? badgeCfg)
    {
        // Comes before the null check, so a badge without a configuration also loses the text of
        // the announcement before it.
        view.HideAllTextElements();
        if (badgeCfg?.Text.Trim() is not { } text)
            return;
        // "BEST DEAL" becomes two lines and "FREE" a single one. The Trim before keeps spaces at
        // the ends from adding words.
        if (text.Split(' ') is { Length: > 1 } words)
            view.SetAndShowMultiLineBadgeText(words);
        else
            view.SetAndShowSingleLineBadgeText(text);
    }
}

public interface IWaterfallOfferCheckView
{
    int Id { get; }

    void ToggleShutter(bool isBamboo);

    void DisableCheckGroup();
}

/// <summary>The shutter over a step that is done.</summary>
public class WaterfallOfferCheckView : Component, IWaterfallOfferCheckView
{
    /// <summary>
    /// Counts from 0: the step is marked when its id is below the level, so at level 1 the view
    /// with id 0 is.
    /// </summary>
    public int id;
    public GameObject? rootParent;

    [OptionalReference]
    public GameObject? bambooShutter;

    [OptionalReference]
    public GameObject? metalShutter;
    public GameObject? checkMark;

    public int Id => id;

    /// <summary>
    /// Switches one shutter on and the other off, so a view used for another offer doesn't show
    /// both. A prefab may lack either shutter, but checkMark and rootParent must be set.
    /// </summary>
    public void ToggleShutter(bool isBamboo)
    {
        bambooShutter.OrNull()?.SetActive(isBamboo);
        metalShutter.OrNull()?.SetActive(!isBamboo);
        checkMark!.SetActive(true);
        rootParent!.SetActive(true);
    }

    public void DisableCheckGroup() => rootParent!.SetActive(false);
}

public interface IWaterfallOfferCompleteView
{
    string BambooShutterOfferIdSuffix { get; }

    void UpdateView(int waterfallLevel);
}

/// <summary>Marks the steps that are done.</summary>
public class WaterfallOfferCompleteView : Component, IWaterfallOfferCompleteView
{
    public WaterfallOfferAnnouncementPanel? waterfallOfferAnnouncementPanel;
    public WaterfallOfferCheckView[] waterfallOfferCheckViews = [];

    /// <summary>Offers whose ids begin so have shutters of bamboo.</summary>
    public string bambooShutterOfferIdSuffix = "";

    public string BambooShutterOfferIdSuffix => bambooShutterOfferIdSuffix;

    public void UpdateView(int waterfallLevel)
    {
        // Read from the panel's current cfg on each update. The match is on the beginning of the
        // id and is case-sensitive; without a cfg the shutters are of metal.
        var isBamboo = waterfallOfferAnnouncementPanel!.cfg?.id.StartsWith(bambooShutterOfferIdSuffix, StringComparison.Ordinal) == true;
        // Unfinished steps are switched off explicitly, which clears marks left from an earlier
        // announcement.
        foreach (var check in waterfallOfferCheckViews)
            if (check.Id < waterfallLevel)
                check.ToggleShutter(isBamboo);
            else
                check.DisableCheckGroup();
    }
}
