/// <summary>Does something when the animator beside it comes to certain states.</summary>
[Needs(typeof(Animator))]
public abstract class AnimatorStateBehaviour : Component
{
    /// <summary>The states that it is attached to.</summary>
    public string[] states = [];

    private bool wasInside;

    /// <summary>Called on the way in, not between two of the states.</summary>
    protected abstract void OnEntered(Animator animator);

    protected override void OnCreated() => GetComponent<Animator>()!.StateEntered += (state, _) =>
    {
        var isInside = Array.Exists(states, state.Is);
        if (isInside && !wasInside)
            OnEntered(GetComponent<Animator>()!);
        wasInside = isInside;
    };
}

/// <summary>Lets the animator go by chance to one of several states, through a parameter that their ways ask for.</summary>
public class RandomAnimationState : AnimatorStateBehaviour
{
    public string parameterName = "AnimationIndex";
    public int[] stateArray = [0, 1];

    protected override void OnEntered(Animator animator) =>
        animator.SetInt(parameterName, stateArray.Length == 0 ? 0 : stateArray[Chance.Range(0, stateArray.Length)]);
}

/// <summary>Switches the animator off; the character stays as it is and costs nothing.</summary>
public class IdleAnimState : AnimatorStateBehaviour
{
    protected override void OnEntered(Animator animator) => animator.Enabled = false;
}
