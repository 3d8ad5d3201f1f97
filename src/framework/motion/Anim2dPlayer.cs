/// <summary>
/// Plays the states of the card-like figures, each asked for as an action: "Play_" and the state's name, or "Abort". The engine's
/// animator on the same object does the work.
/// </summary>
[NotBuilt("patch animations")]
public class Anim2dPlayer : Component
{
    private const string PlayPrefix = "Play_";
    private const string Rest = "rest";

    private Animator? animator;

    /// <summary>While set, the figure stands still where it is.</summary>
    public bool isPaused
    {
        get => Animator.Exists() && Animator.Speed == 0;
        set
        {
            if (Animator.Exists())
                Animator.Speed = value ? 0 : 1;
        }
    }

    public bool isPlaying => Animator.Exists() && Animator.StateOn() is var state && !state.Is(Rest) && (state.Loops || state.NormalisedTime < 1);

    public string LastAnimStateName { get; private set; } = "";

    private Animator? Animator => animator.Exists() ? animator : animator = GameObject.GetComponent<Animator>();

    public void Action(string action)
    {
        if (!Animator.Exists())
            return;
        if (action.StartsWith(PlayPrefix, StringComparison.Ordinal))
            Animator.Play(LastAnimStateName = action[PlayPrefix.Length..], normalisedTime: 0);
        else if (action == "Abort")
            Animator.Play(Rest);
    }

    /// <summary>Moves the figure on, as if it had begun so much earlier.</summary>
    public void Step(float seconds)
    {
        if (seconds > 0 && Animator.Exists() && Animator.LengthOf(LastAnimStateName) is > 0 and var length)
            Animator.Play(LastAnimStateName, normalisedTime: Animator.StateOn().NormalisedTime + seconds / length);
    }
}
