/// <summary>The player's relays by their ids.</summary>
public sealed class FriendChallenges
{
    private readonly Dictionary<string, IFriendChallengeModel> challenges = [];

    public List<IFriendChallengeModel> GetChallenges() => [.. challenges.Values];

    public void AddChallenge(IFriendChallengeModel challenge) => challenges.Add(challenge.GetChallengeId()!, challenge);

    public void RemoveChallenge(IFriendChallengeModel challenge) => challenges.Remove(challenge.GetChallengeId()!);

    public void RemoveAllChallenges() => challenges.Clear();

    public static void ForEachTaskInAChallenge(IFriendChallengeModel challenge, Action<IFriendChallengeTaskModel> action) =>
        challenge.GetCurrentStreakModel()?.GetTasks()?.ForEach(action);
}
