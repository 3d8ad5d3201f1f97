public interface IFriendChallengeBadgeService;

/// <summary>Counts on the badges what waits in the relays.</summary>
public sealed class FriendChallengeBadgeService : IFriendChallengeBadgeService, IDisposable
{
    public const string BADGE_KEY_FCC_PENDING_REQUEST = "pending_request";
    public const string BADGE_KEY_FCC_MY_TURN = "my_turn";
    public const string BADGE_KEY_FCC_PENDING_REWARD = "pending_reward";

    private readonly IBadgeNotificationTracker badgeNotificationTracker;
    private readonly IFriendChallengeUIManager friendChallengeUIManager;
    private readonly IFriendChallengeLocalCache friendChallengeLocalCache;

    public FriendChallengeBadgeService(IBadgeNotificationTracker badgeNotificationTracker, IFriendChallengeUIManager friendChallengeUIManager,
        IFriendChallengeLocalCache friendChallengeLocalCache)
    {
        (this.badgeNotificationTracker, this.friendChallengeUIManager) = (badgeNotificationTracker, friendChallengeUIManager);
        this.friendChallengeLocalCache = friendChallengeLocalCache;
        friendChallengeLocalCache.OnChallengesUpdated += Count;
    }

    public void Dispose() => friendChallengeLocalCache.OnChallengesUpdated -= Count;

    private void Count()
    {
        var (challenges, me) = (friendChallengeUIManager.GetActiveChallenges(), friendChallengeUIManager.MyTuid());
        badgeNotificationTracker.SetNotificationCount(BADGE_KEY_FCC_PENDING_REQUEST, challenges.Count(challenge => challenge.CanBeAccepted(me)));
        badgeNotificationTracker.SetNotificationCount(BADGE_KEY_FCC_MY_TURN, challenges.Count(friendChallengeUIManager.MyTurn));
        badgeNotificationTracker.SetNotificationCount(BADGE_KEY_FCC_PENDING_REWARD, challenges.Count(challenge => challenge.CanClaimReward(me)));
    }
}
