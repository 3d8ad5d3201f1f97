/// <summary>Swims by, and hurries away when it is tapped.</summary>
public sealed class PufferFish : Critter
{
    public Animator? animator;
    public bool travelRight;
    public float howLongToTravelEntering = 1;
    public float howFarToTravelEntering = 2;
    public float howLongToTravelExiting = 1;
    public float howFarToTravelExiting = 2;

    protected override Vector3 Way => travelRight ? Vector3.right : Vector3.left;

    protected override (float Distance, float Seconds) Entering => (howFarToTravelEntering, howLongToTravelEntering);

    protected override (float Distance, float Seconds) Exiting => (howFarToTravelExiting, howLongToTravelExiting);

    protected override void ShowTap() => animator.OrNull()?.Play(travelRight ? "puffer_fish_onclicked_reverse" : "puffer_fish_onclicked");
}

public sealed class PufferFishSpawner : CritterSpawner<PufferFish>
{
    public GameObject[] fishPrefabs = [];
    public float howLongToTravelEntering = 1;
    public float howFarToTravelEntering = 2;
    public float howLongToTravelExiting = 1;
    public float howFarToTravelExiting = 2;

    protected override GameObject[] Animals => fishPrefabs;

    protected override void Prepare(PufferFish critter)
    {
        base.Prepare(critter);
        (critter.howLongToTravelEntering, critter.howFarToTravelEntering) = (howLongToTravelEntering, howFarToTravelEntering);
        (critter.howLongToTravelExiting, critter.howFarToTravelExiting) = (howLongToTravelExiting, howFarToTravelExiting);
    }
}
