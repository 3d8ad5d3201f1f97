/// <summary>What a bubble about a player in a list says.</summary>
public interface ILeaderboardBubbleData
{
    string PlayerId { get; }

    string DisplayName { get; }

    string? FbId { get; }

    string? PicId { get; }
}
