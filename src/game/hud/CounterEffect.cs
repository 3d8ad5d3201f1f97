/// <summary>Rises from the counter of the table and tells it when to change.</summary>
public class CounterEffect : Component
{
    /// <summary>Called by its animation.</summary>
    public void CounterShouldChange() => GameObject.GetComponentInParent<InGameProgressCounterView>(true)?.CounterShouldChange_AnimationCallback();
}
