using System.Collections;
using System.Globalization;

public interface IDadideZevuzInGameScoreHudView
{
    void RegisterView();

    void UpdateScore(int oldScore, int newScore, Card? card, bool fromVolcano);

    void UpdateScoreTextWithLerp(int oldScore, int newScore);

    RisingTextFX? GetRisingStreakPrefab();

    void PlayUndoAnim();

    void PlayShowAnim();

    void PlayHideAnim();

    void UnRegisterView();
}

/// <summary>The points of the running game. A token flies here from each card.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzInGameScoreHudView : Component, IDadideZevuzInGameScoreHudView
{
    private const float TOKEN_FLY_TIME = 0.6f;
    private const float TARGET_POSITION_OFFSET_Y = 0.1f;

    public Label? scoreText;
    public GameObject? tokenFlyPrefab;
    public RisingTextFX? risingStreakPrefab;
    public Animator? anim;
    public float SCORE_LERP_TIME = 0.35f;
    public float SCORE_LERP_SPEED = 1;
    public string HIT_ANIM = "hit";
    public string UNDO_ANIM = "undo";
    public string SHOW_ANIM = "Show";
    public string HIDE_ANIM = "Hide";

    private IDadideZevuzInGameScoreHudController? _controller;

    public static DadideZevuzInGameScoreHudView? Inst => Sole<DadideZevuzInGameScoreHudView>.Inst;

    public static bool IsReadyFunc() => Inst.Exists();

    public static void LoadAndCall(Action<DadideZevuzInGameScoreHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzInGameScoreHudView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst is { } view && Sole<DadideZevuzInGameScoreHudView>.Leave(view))
            PrefabInstance.UnloadInstance(view);
    }

    public void RegisterView()
    {
        _controller = Locator.Inst.GetRequiredService<IDadideZevuzInGameScoreHudController>();
        _controller.RegisterView(this);
    }

    public void UnRegisterView()
    {
        _controller?.UnRegisterView();
        _controller = null;
    }

    public void UpdateScore(int oldScore, int newScore, Card? card, bool fromVolcano)
    {
        if (card.Exists())
            UpdateMgr.Inst.StartSequence(GameObject, FlyToken(card.GetPosition(), fromVolcano, () => UpdateScoreTextWithLerp(oldScore, newScore)));
        else
            Write(newScore);
    }

    public void UpdateScoreTextWithLerp(int oldScore, int newScore) =>
        UpdateMgr.Inst.StartSequence(GameObject, CountingText.Run(Write, oldScore, newScore, SCORE_LERP_TIME, SCORE_LERP_SPEED));

    public RisingTextFX? GetRisingStreakPrefab() => risingStreakPrefab;

    public void PlayUndoAnim() => anim?.Play(UNDO_ANIM);

    public void PlayShowAnim()
    {
        GameObject.SetActive(true);
        // The table's signs may still sleep.
        AnimatorHelper.PlayAnimation(anim, SHOW_ANIM, waitToEnableAnimator: true);
    }

    public void PlayHideAnim() => anim?.Play(HIDE_ANIM);

    protected override void OnCreated()
    {
        if (Sole<DadideZevuzInGameScoreHudView>.Claim(this))
            GameObject.GetComponent<Canvas>().OrNull()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<DadideZevuzInGameScoreHudView>.Leave(this);

    private void Write(int score) => scoreText?.Text = score.ToString(CultureInfo.InvariantCulture);

    private IEnumerator FlyToken(Vector3 from, bool fromVolcano, Action onLanded)
    {
        var token = Instantiate(tokenFlyPrefab!, Transform).Transform;
        token.Position = from;
        if (fromVolcano && token.ChildCount > 0)
            token.GetChild(0).GameObject.SetActive(false);
        var target = Transform.Position + new Vector3(0, TARGET_POSITION_OFFSET_Y, 0);
        for (var time = 0f; time < TOKEN_FLY_TIME; time += Clock.Delta)
        {
            token.Position = Vector3.Lerp(token.Position, target, Interpolator.SlowToSlow(time));
            yield return null;
        }
        anim?.Play(HIT_ANIM);
        Destroy(token.GameObject);
        onLanded();
    }
}
