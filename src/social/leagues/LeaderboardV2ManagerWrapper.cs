/// <summary>The leagues of red stars as other features see them.</summary>
public interface ILeaderboardV2Manager
{
    void ResetEndOfWorldRedStarsLevelData();

    LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData();

    bool ShouldShowRedStarBlock();
}

/// <summary>Always asks the present manager: another player has another one.</summary>
public sealed class LeaderboardV2ManagerWrapper : ILeaderboardV2Manager
{
    public void ResetEndOfWorldRedStarsLevelData() => LeaderboardV2Manager.Inst.ResetEndOfWorldRedStarsLevelData();

    public LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData() => LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData();

    public bool ShouldShowRedStarBlock() => LeaderboardV2Manager.Inst.ShouldShowRedStarBlock();
}
