/// <summary>The finds on the way of a season. What they want adds up from the first to the last.</summary>
public interface IClubSeasonalEventSeasonNodes
{
    int NodeCount { get; }

    string? GetRewardId(int index);

    string GetNodeConfigId(int index);

    bool IsLastNode(int index);

    /// <summary>
    /// Both sums of the last node must be reached. A season without nodes counts as completed.
    /// </summary>
    bool IsCompleted(int personalProgress, int clubProgress);

    /// <summary>
    /// What this one node asks for, not the sum so far. With nodes of 10, 20 and 30 personal
    /// points, index 1 gives 20 here, but starts at 10 and completes at 30.
    /// </summary>
    int GetNodePersonalRequirement(int index);

    int GetNodeClubRequirement(int index);

    int GetStartingPersonalRequirement(int index);

    int GetCompletionPersonalRequirement(int index);

    int GetStartingClubRequirement(int index);

    int GetCompletionClubRequirement(int index);

    /// <summary>The last step that both the player's and the club's points have reached, or −1.</summary>
    int GetLastCompletedNodeIndex(int personalProgress, int clubProgress);

    /// <summary>
    /// The node after the last completed one, held at the last node when all are done. Without
    /// nodes it is −1.
    /// </summary>
    int GetProgressingNodeIndex(int personalProgress, int clubProgress);
}

/// <inheritdoc cref="IClubSeasonalEventSeasonNodes"/>
public class ClubSeasonalEventSeasonNodes : IClubSeasonalEventSeasonNodes
{
    private readonly IClubSeasonalEventMilestoneConfig[] nodes;
    /// <summary>
    /// Same length and order as nodes, but each entry holds the sums up to and including its node.
    /// Just the two requirements are filled in, so ids and rewards must be read from nodes.
    /// </summary>
    private readonly ClubSeasonalEventMilestoneConfig[] cumulativeNodes;
    private readonly ICustomLogger customLogger;

    public ClubSeasonalEventSeasonNodes(IClubSeasonalEventMilestoneConfig[]? nodes, ICustomLogger customLogger)
    {
        (this.nodes, this.customLogger) = (nodes ?? [], customLogger);
        var (personal, club) = (0, 0);
        // The lambda carries both sums from node to node, which works because ConvertAll goes
        // through the array in order. Personal requirements of 10, 20 and 30 become 10, 30 and 60.
        cumulativeNodes = Array.ConvertAll(this.nodes, node => new ClubSeasonalEventMilestoneConfig
        {
            personalRequirement = personal += node.PersonalRequirement, clubRequirement = club += node.ClubRequirement,
        });
    }

    public int NodeCount => nodes.Length;

    public string? GetRewardId(int index) => At(nodes, index, nameof(nodes))?.RewardId;

    public string GetNodeConfigId(int index) => At(nodes, index, nameof(nodes))?.Id ?? "";

    public bool IsLastNode(int index) => index == NodeCount - 1;

    public bool IsCompleted(int personalProgress, int clubProgress) =>
        NodeCount == 0 || Reaches(cumulativeNodes[^1], personalProgress, clubProgress);

    public int GetNodePersonalRequirement(int index) => At(nodes, index, nameof(nodes))?.PersonalRequirement ?? -1;

    public int GetNodeClubRequirement(int index) => At(nodes, index, nameof(nodes))?.ClubRequirement ?? -1;

    /// <summary>
    /// A node starts where the one before completes. Index 0 has none before it and gives 0 without
    /// a lookup, which would otherwise log an error and give −1.
    /// </summary>
    public int GetStartingPersonalRequirement(int index) => index == 0 ? 0 : GetCompletionPersonalRequirement(index - 1);

    public int GetCompletionPersonalRequirement(int index) => At(cumulativeNodes, index, nameof(cumulativeNodes))?.PersonalRequirement ?? -1;

    public int GetStartingClubRequirement(int index) => index == 0 ? 0 : GetCompletionClubRequirement(index - 1);

    public int GetCompletionClubRequirement(int index) => At(cumulativeNodes, index, nameof(cumulativeNodes))?.ClubRequirement ?? -1;

    /// <summary>
    /// Counting stops at the first node that isn't reached in both sums. With sums of 10/100 and
    /// 30/300, 35 personal and 250 club points reach the first node alone, so the result is 1 − 1 =
    /// 0.
    /// </summary>
    public int GetLastCompletedNodeIndex(int personalProgress, int clubProgress) =>
        cumulativeNodes.TakeWhile(node => Reaches(node, personalProgress, clubProgress)).Count() - 1;

    public int GetProgressingNodeIndex(int personalProgress, int clubProgress) =>
        Math.Min(NodeCount - 1, GetLastCompletedNodeIndex(personalProgress, clubProgress) + 1);

    private static bool Reaches(ClubSeasonalEventMilestoneConfig node, int personalProgress, int clubProgress) =>
        personalProgress >= node.PersonalRequirement && clubProgress >= node.ClubRequirement;

    /// <summary>
    /// A bad index is logged and gives null instead of throwing. The callers turn that into their
    /// own mark: −1 for a requirement, empty text for a config id, null for a reward.
    /// </summary>
    private T? At<T>(T[] list, int index, string name) where T : class
    {
        if (index >= 0 && index < list.Length)
            return list[index];
        customLogger.ErrorLog($"TryGetNodeConfig given invalid index: {index} for {name}.Length = {list.Length}");
        return null;
    }
}
