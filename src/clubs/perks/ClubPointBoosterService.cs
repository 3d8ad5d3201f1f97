[NotBuilt]
public partial class ClubPointBoosterService
{
    public static ClubPointBoosterService Inst { get; } = new();

    public int boostFactor => 1;
}
