public interface IBetUpPregameView
{
    GameObject GameObject { get; }

    IBetUpPregameController Controller { get; }

    /// <param name="forMiniMokus">They are what the bet multiplies, not the balloon's points.</param>
    void SetLook(bool forMiniMokus, int steps);

    void Refresh(int multiplier);

    void ToggleTutorial(bool active);
}

/// <summary>Shows the bet of the next game, with a button to raise and one to lower it.</summary>
[CanUnloadPrefabInstance]
public class BetUpPregameView : Component, IBetUpPregameView
{
    private const string meter_anim_prefix = "bet_up_meter_";

    public Animator? meterAnim;
    public Label? multiplierText;

    /// <summary>One for each step of the meter.</summary>
    public GameObject[] meterObjs = [];
    public BetUpButton? upBtn;
    public BetUpButton? downBtn;
    public GameObject? betupButtonFinger;
    public GameObject[] miniMokus = [];
    public GameObject[] sparks = [];

    private IBetUpPregameController? _controller;
    private int steps;

    public IBetUpPregameController Controller => _controller ??= new BetUpPregameController(this);

    public static void LoadAndCall(PrefabInstance? slot, Action<BetUpPregameView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BetUpPregameView>.Bring(slot, action, callOnFailure, activityIndicator);

    /// <summary>Wired to the buttons.</summary>
    public void OnClickUp() => Controller.OnClickUp();

    public void OnClickDown() => Controller.OnClickDown();

    public void SetLook(bool forMiniMokus, int newSteps)
    {
        steps = Math.Min(newSteps, meterObjs.Length);
        for (var flame = 0; flame < meterObjs.Length; flame++)
            meterObjs[flame].SetActive(flame < steps);
        foreach (var one in miniMokus)
            one.SetActive(forMiniMokus);
        foreach (var one in sparks)
            one.SetActive(!forMiniMokus);
    }

    public void Refresh(int multiplier)
    {
        var (step, last) = (multiplier - 1, steps - 1);
        multiplierText?.Text = $"{Math.Clamp(step, 0, last) + 1}x";
        upBtn?.SetActive(step < last || last == 0);
        downBtn?.SetActive(step > 0 && last > 0);
        AnimatorHelper.PlayAnimation(meterAnim, meter_anim_prefix + multiplier, waitToEnableAnimator: true);
        LorvanePreGame.Inst.OrNull()?.UpdatePreGameScreenFromBetup();
    }

    public void ToggleTutorial(bool active)
    {
        betupButtonFinger?.SetActive(active);
        LorvanePreGame.Inst.OrNull()?.darkenBg?.SetActive(active);
    }

    protected override void OnCreated() => Sole<BetUpPregameView>.Claim(this);

    protected override void OnDestroyed() => Sole<BetUpPregameView>.Leave(this);
}

/// <summary>A button that looks different while it has nothing to do.</summary>
public class BetUpButton : Component
{
    public BetterButton? button;
    public GameObject? activeGrp;
    public GameObject? inActiveGrp;

    public void SetActive(bool active)
    {
        button?.Interactable = active;
        activeGrp?.SetActive(active);
        inActiveGrp?.SetActive(!active);
    }
}
