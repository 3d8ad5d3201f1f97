/// <summary>Somebody was found.</summary>
public class AnimalSanctuaryRescueCelebrationView : Component
{
    private const string Layer = "AnimalSanctuary";

    public Animator? animator;

    public void Show() => AnimatorHelper.PlayAnimation(animator, "Show");

    public bool IsShowing() => AnimatorHelper.IsAnimationStatePlaying(animator, "Show") || AnimatorHelper.IsAnimationStatePlaying(animator, "Idle");

    /// <summary>Wired to its button.</summary>
    public void Close()
    {
        AnimatorHelper.PlayAnimation(animator, "Hide");
        Services.Of<IAnimalSanctuaryMainHudController>().Show();
    }

    protected override void OnCreated() => GetComponent<Canvas>()?.SortingLayer = Layer;
}
