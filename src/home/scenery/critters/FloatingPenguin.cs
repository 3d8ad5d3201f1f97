/// <summary>Floats up, and faster when it is tapped.</summary>
public sealed class FloatingPenguin : Critter
{
    public float howLongToAscendEntering = 1;
    public float howFarToAscendEntering = 2;
    public float howLongToAscendExiting = 1;
    public float howFarToAscendExiting = 2;

    protected override Vector3 Way => Vector3.up;

    protected override (float Distance, float Seconds) Entering => (howFarToAscendEntering, howLongToAscendEntering);

    protected override (float Distance, float Seconds) Exiting => (howFarToAscendExiting, howLongToAscendExiting);
}

public sealed class FloatingPenguinSpawner : CritterSpawner<FloatingPenguin>
{
    public GameObject[] penguinPrefabs = [];
    public float howLongToAscendEntering = 1;
    public float howFarToAscendEntering = 2;
    public float howLongToAscendExiting = 1;
    public float howFarToAscendExiting = 2;

    protected override GameObject[] Animals => penguinPrefabs;

    protected override void Prepare(FloatingPenguin critter)
    {
        base.Prepare(critter);
        (critter.howLongToAscendEntering, critter.howFarToAscendEntering) = (howLongToAscendEntering, howFarToAscendEntering);
        (critter.howLongToAscendExiting, critter.howFarToAscendExiting) = (howLongToAscendExiting, howFarToAscendExiting);
    }
}
