/// <summary>Who the player is.</summary>
public interface IPlayerDataService
{
    string? UserId { get; }

    string? FacebookId { get; }

    string GetName();

    ClubMVPPlayerData? ClubMVPData { get; }

    ClubLeaguesPlayerData? ClubLeaguesData { get; }
}
