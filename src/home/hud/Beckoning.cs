/// <summary>A button that wiggles now and then while there is news behind it.</summary>
public class Beckoning : Component
{
    private const string RestingState = "Normal";
    private const string BeckoningState = "Attract";

    /// <summary>The mark that shows while there is news.</summary>
    public GameObject? news;

    /// <summary>Seconds between two wiggles.</summary>
    public float pause = 3.2f;

    private float waited;

    protected override void OnStep()
    {
        if (news is not { ActiveInHierarchy: true })
            return;
        waited += Clock.Delta;
        if (waited < pause || GetComponent<Animator>() is not { } animator || !animator.StateOn().Is(RestingState))
            return;
        waited = 0;
        animator.Play(BeckoningState);
    }
}
