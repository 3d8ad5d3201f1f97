/// <summary>Gives the club the points of a game once more.</summary>
[NotBuilt]
public partial class ClubPointBoosterService
{
    public const int boostFactor = 2;
}
