/// <summary>The time that is left, and the star for winning in time.</summary>
public class SpeedStarView : GoldStarViewBase, ISpeedStarView
{
    private const string Idle = "speedstarhud_timeleft_idle";

    public GameObject? labelGO;
    public GameObject? timerGO;
    public GameObject? addMoreTimeGO;
    public Label? TMPTimer;
    public Animator? starAchievedAnim;
    public Color red = Color.white;
    public Color yellow = Color.white;
    public Color green = Color.white;
    public Animator? speedStarHud_timeLeftAnim;
    public float secondsDelayBeforeShowingStar;

    private Color defaultTextColor;
    private IUpdateMgrService? updateMgrService;

    public event Action ViewDestroyed = static () => { };

    public virtual void RefreshView()
    {
        SetTimerText("", false);
        Play(starAchievedAnim, "goldstar_hide");
        ResetTextScaleAndColor();
        ShowMoreTimeButton();
    }

    public virtual void SetTimerText(string timeLeft, bool pulseText)
    {
        TMPTimer.OrNull()?.Text = timeLeft;
        if (pulseText)
            Play(speedStarHud_timeLeftAnim, "speedstarhud_timeleft_pulse");
    }

    public virtual void ShowStarAchieved()
    {
        if (updateMgrService is { } scheduler)
            scheduler.DelayedCall(secondsDelayBeforeShowingStar, Show);
        else
            Show();

        void Show()
        {
            Play(starAchievedAnim, "goldstar_show");
            PlaySound("magic_burst");
            PlaySound("SFX_magicExplosion", 1.2f);
        }
    }

    public virtual void ChangeTextColorToYellow() => SetColor(yellow);

    public virtual void ChangeTextColorToRed() => SetColor(red);

    public virtual void ChangeTextColorToGreen() => SetColor(green);

    public virtual void ChangeTextColorToDefault() => SetColor(defaultTextColor);

    public virtual void ScaleUpText() => Play(speedStarHud_timeLeftAnim, "speedstarhud_timeleft_scale_up");

    public virtual void ResetTextScaleAndColor()
    {
        ChangeTextColorToDefault();
        Play(speedStarHud_timeLeftAnim, Idle);
    }

    public virtual void ShowMoreTimeButton() => SwitchMoreTime(true);

    public virtual void HideMoreTimeButton() => SwitchMoreTime(false);

    public void OnClickMoreTimeButton()
    {
        try
        {
            Locator.Inst.GetService<ISpeedStarController>()?.OnClickMoreTimeButton();
        }
        catch (Exception e)
        {
            HOKU.Error("SpeedStarView.OnClickMoreTimeButton", HOKU.Topic.NONE, e);
        }
    }

    protected override void OnCreated()
    {
        Locator.Inst.GetRequiredService<ISpeedStarController>().RegisterView(this);
        updateMgrService = Locator.Inst.GetRequiredService<IUpdateMgrService>();
        DrawWithMainCamera();
        defaultTextColor = TMPTimer.OrNull()?.Color ?? Color.white;
        SetDefaultGoldStarSprites();
    }

    protected override void OnDestroyed() => ViewDestroyed();

    private void SetColor(Color color) => TMPTimer.OrNull()?.Color = color;

    private void SwitchMoreTime(bool isOffered)
    {
        labelGO.OrNull()?.SetActive(!isOffered);
        timerGO.OrNull()?.SetActive(!isOffered);
        addMoreTimeGO.OrNull()?.SetActive(isOffered);
    }
}
