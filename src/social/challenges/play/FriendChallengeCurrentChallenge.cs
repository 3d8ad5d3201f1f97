/// <summary>The task that the player plays, or played last.</summary>
public interface IFriendChallengeCurrentChallenge
{
    IFriendChallengeTaskModel? CurrentTask { get; set; }

    IFriendChallengeModel? GetCurrentChallenge();

    /// <summary>After an answer of the server a newer one than the task's own.</summary>
    IFriendChallengeStreakModel? GetCurrentStreak();

    int GetModelVersion();
}

public sealed class FriendChallengeCurrentChallenge : IFriendChallengeCurrentChallenge
{
    public IFriendChallengeTaskModel? CurrentTask { get; set; }

    public IFriendChallengeModel? GetCurrentChallenge() => Ask(nameof(GetCurrentChallenge), static challenge => challenge, null);

    public IFriendChallengeStreakModel? GetCurrentStreak() => Ask(nameof(GetCurrentStreak), static challenge => challenge.GetCurrentStreakModel(), null);

    public int GetModelVersion() => Ask(nameof(GetModelVersion), static challenge => challenge.GetModelVersion(), 1);

    private T Ask<T>(string question, Func<IFriendChallengeModel, T> answer, T none)
    {
        if (CurrentTask?.GetParentChallenge() is { } challenge)
            return answer(challenge);
        HOKU.Error(question, HOKU.Topic.FRIEND_CHALLENGE, "There is no current task");
        return none;
    }
}
