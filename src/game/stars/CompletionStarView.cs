/*
 * Shows the goal, the count and the star on the HUD as the controller tells it. OnCreated finds
 * the controller, registers and brings the display to its empty state; from then on the controller
 * calls the public methods, starting with ResetView for a level. OnDestroyed raises ViewDestroyed,
 * on which the controller lets go of the view. Pictures, label and animators may be missing, and
 * the calls then pass them over.
 */
using static ScoringTable.CompletionStarConfig;

/// <summary>The cards that are left, and the star for the last one.</summary>
public class CompletionStarView : GoldStarViewBase, ICompletionStarView
{
    /// <summary>
    /// The state that RestTextFont returns to after the count has been scaled up or has pulsed.
    /// </summary>
    private const string Idle = "completionStarHud_cardsLeft_idle";

    public Animator? starAchievedAnim;
    public Label? TMPCardsLeft;
    public Animator? completionStarHud_cardsLeftAnim;
    public Color lowThresholdColor = Color.white;
    public float secondsDelayBeforeShowingStar;
    public GameObject? imageCard_Basic;
    public GameObject? imageCard_GoldenMoku;
    public GameObject? imageCard_Shark;

    /// <summary>
    /// The label's own colour as found in OnCreated, to go back to after the low-count colour.
    /// </summary>
    private Color defaultTextColor;
    private IUpdateMgrService? updateMgrService;

    /// <summary>
    /// Starts with an empty handler, so it can be raised without a check for null even when nobody
    /// listens.
    /// </summary>
    public event Action ViewDestroyed = static () => { };

    public virtual void ResetView(ScoringTable.CompletionStarConfig config)
    {
        Clear();
        // All pictures are hidden first, so one from an earlier goal doesn't stay next to the new
        // one. A goal type without a case below leaves all three hidden.
        foreach (var picture in (GameObject?[])[imageCard_Basic, imageCard_GoldenMoku, imageCard_Shark])
            picture.OrNull()?.SetActive(false);
        switch (config.completionCardType)
        {
            case CompletionCardType.All:
                ShowGoalAsBasic();
                break;
            case CompletionCardType.GoldenMoku:
                ShowGoalAsGoldenMoku();
                break;
            case CompletionCardType.Shark:
                ShowGoalAsShark();
                break;
        }
    }

    public virtual void ShowGoalAsBasic() => imageCard_Basic.OrNull()?.SetActive(true);

    public virtual void ShowGoalAsGoldenMoku() => imageCard_GoldenMoku.OrNull()?.SetActive(true);

    public virtual void ShowGoalAsShark() => imageCard_Shark.OrNull()?.SetActive(true);

    public virtual void ShowStarAchieved()
    {
        // Without the scheduler there is no way to wait, so the star shows at once.
        if (updateMgrService is { } scheduler)
            scheduler.DelayedCall(secondsDelayBeforeShowingStar, Show);
        else
            Show();

        void Show() => Play(starAchievedAnim, "goldstar_show");
    }

    public virtual void UpdateCardsLeft(int cardsLeft, bool pulseText)
    {
        if (pulseText)
            Play(completionStarHud_cardsLeftAnim, "completionStarHud_cardsLeft_pulse");
        // A negative count leaves the label blank instead of showing a number.
        if (TMPCardsLeft.Exists())
            TMPCardsLeft.Text = cardsLeft < 0 ? "" : cardsLeft.ToString();
    }

    public virtual void ScaleUpText() => Play(completionStarHud_cardsLeftAnim, "completionStarHud_cardsLeft_scale_up");

    public virtual void BoldText()
    {
    }

    public virtual void RestTextFont()
    {
        // Undoes both marks of a low count, the animation and the colour.
        Play(completionStarHud_cardsLeftAnim, Idle);
        ChangeTextColorToDefault();
    }

    public virtual void ChangeTextColorToLowThreshold() => TMPCardsLeft.OrNull()?.Color = lowThresholdColor;

    public virtual void ChangeTextColorToDefault() => TMPCardsLeft.OrNull()?.Color = defaultTextColor;

    public virtual void PlaySFX_5CardsLeft() => PlaySound("objective_complete");

    public virtual void PlaySFX_0CardsLeft()
    {
        PlaySound("magic_burst");
        PlaySound("SFX_magicExplosion");
    }

    protected override void OnCreated()
    {
        try
        {
            // Registers before the text colour is read further down, so the controller mustn't
            // call back into the view from RegisterView. If this throws, the scheduler isn't
            // fetched either; the error is reported, and the view still sets itself up.
            Locator.Inst.GetRequiredService<ICompletionStarController>().RegisterView(this);
            updateMgrService = Locator.Inst.GetRequiredService<IUpdateMgrService>();
        }
        catch (Exception e)
        {
            HOKU.Error("CompletionStarView found no service", HOKU.Topic.NONE, e);
        }
        DrawWithMainCamera();
        // Has to be read before Clear, which writes defaultTextColor to the label by way of
        // RestTextFont. The other way round, the label's own colour would be overwritten before it
        // was saved.
        defaultTextColor = TMPCardsLeft.OrNull()?.Color ?? Color.white;
        Clear();
        SetDefaultGoldStarSprites();
    }

    protected override void OnDestroyed() => ViewDestroyed();

    private void Clear()
    {
        // Hides a star left over from the last game; the text and its look follow, so that a new
        // level starts with no count.
        Play(starAchievedAnim, "goldstar_hide");
        TMPCardsLeft.OrNull()?.Text = "";
        RestTextFont();
    }
}
