/// <summary>Passes the events of animations on to what a scene has wired, and switches all animators of its object.</summary>
public class GenericAnimatorTrigger : Component
{
    /// <summary>Only where a device is too weak for better things.</summary>
    public bool Low_End_Only;
    public EventCallback[] AnimationEvent = [];
    public bool DisableAnimatorsAtBeginning;

    public void AnimationEventOne() => Invoke(1);

    public void AnimationEventTwo() => Invoke(2);

    public void AnimationEventThree() => Invoke(3);

    public void AnimationEventFour() => Invoke(4);

    public void AnimationEventFive() => Invoke(5);

    public void AnimationEventSix() => Invoke(6);

    public void AnimationEventSeven() => Invoke(7);

    public void AnimationEventEight() => Invoke(8);

    public void AnimationEventNine() => Invoke(9);

    public void AnimationEventTen() => Invoke(10);

    public void EnableAllAnimators() => EnableAnimators(true);

    public void DisableAllAnimators() => EnableAnimators(false);

    public void EnableAnimators(bool open)
    {
        foreach (var animator in GetComponentsInChildren<Animator>(true))
            animator.Enabled = open;
    }

    protected override void OnFirstStep()
    {
        if (DisableAnimatorsAtBeginning)
            DisableAllAnimators();
    }

    private void Invoke(int number)
    {
        if (number <= AnimationEvent.Length && !(Low_End_Only && DeviceInfo.IsDecent))
            AnimationEvent[number - 1].Invoke();
    }
}
