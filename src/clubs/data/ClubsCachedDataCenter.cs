/// <summary>What is known of the player's club without asking the server.</summary>
[GameService]
public interface IClubsCachedDataCenter
{
    bool IsInClub();

    ClubPerksModel? GetCurrentClubPerksModel();
}

[NotBuilt]
public partial class ClubsCachedDataCenter : IClubsCachedDataCenter
{
    public static ClubsCachedDataCenter Inst { get; } = new();

    public string? MyClubId => null;

    public ClubModel? MyClub => null;

    public bool IsInClub() => MyClubId is not null;

    public ClubPerksModel? GetCurrentClubPerksModel() => null;

    public void ResetCache()
    {
    }
}

[NotBuilt]
public partial class ClubsCachedDataCenterWrapper : IClubsCachedDataCenter
{
    public bool IsInClub() => ClubsCachedDataCenter.Inst.IsInClub();

    public ClubPerksModel? GetCurrentClubPerksModel() => ClubsCachedDataCenter.Inst.GetCurrentClubPerksModel();
}
