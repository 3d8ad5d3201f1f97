/// <summary>Shows the multiplied amount over the plain one.</summary>
public class ResultsMultiplierEventAnimator : Component
{
    [Stored]
    private Animator? Animator;

    [Stored]
    private string MultiplyResultAnimationName = "";

    [Stored]
    private Label? NewAmount;

    [Stored]
    private string format = "{0}";

    private GameObject?[] animationFinishedArgs = [];

    public event Action<GameObject?[]>? OnMultiplyResultTextFinishedAnimating;

    public float MultiplyResultAnimationLength { get; private set; }

    public void Init() => GameObject.SetActive(true);

    public void Disable() => GameObject.SetActive(false);

    public void PlayMultiplyResultAnimation(long newAmount, params GameObject?[] animationFinishedArgs)
    {
        this.animationFinishedArgs = animationFinishedArgs;
        NewAmount.OrNull()?.Text = string.Format(format, newAmount.Grouped());
        Animator.OrNull()?.Play(MultiplyResultAnimationName, -1, 0);
    }

    /// <summary>The animation's end calls it.</summary>
    public void MultiplyResultTextFinishedAnimating() => OnMultiplyResultTextFinishedAnimating?.Invoke(animationFinishedArgs);

    protected override void OnFirstStep() => MultiplyResultAnimationLength = Animator.OrNull()?.LengthOf(MultiplyResultAnimationName) ?? 0;
}
