/// <summary>The points of a game on a small balloon beside the results: first for a single entry, then for all that were bet.</summary>
[CanUnloadPrefabInstance]
public class BetupV2ResultCounterView : Component
{
    private const float CounterDelay = 2.25f;

    public Color counterColorBefore = Color.white;
    public Color counterColorAfter = Color.white;
    public Label? multiplierText;
    public Label? counterTxt;
    public Animator? animator;
    public Vector2 defaultPos;

    private int total;
    private int multiplier;

    public static void LoadAndCall(PrefabInstance? pi, Action<BetupV2ResultCounterView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<BetupV2ResultCounterView>.Bring(pi, action, callOnFailure, activityIndicator);

    public void SetCounter(int basePoints, int totalPoints, int newMultiplier)
    {
        (total, multiplier) = (totalPoints, newMultiplier);
        Write(basePoints, counterColorBefore);
        multiplierText!.Text = $"{multiplier}x";
        GameObject.RectTransform.AnchoredPosition = defaultPos;
    }

    public void Show()
    {
        GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "Show", waitToEnableAnimator: true);
        UpdateMgr.Inst.DelayedCall(CounterDelay, () =>
        {
            if (this.Exists())
                Write(total, multiplier > 1 ? counterColorAfter : counterColorBefore);
        });
    }

    protected override void OnCreated() => Sole<BetupV2ResultCounterView>.Claim(this);

    protected override void OnDestroyed() => Sole<BetupV2ResultCounterView>.Leave(this);

    private void Write(int points, Color color) => (counterTxt!.Text, counterTxt.Color) = ($"{points}", color);
}
