[GameService]
public interface IEndOfWorldLeaderboardManager
{
    bool HasEvent();

    DateTime? GetEndDate();
}

[GameService]
public interface IEndOfWorldLeaderboardTeaserCheck
{
    bool CanShowTeaser();
}

[GameService]
public interface IClaimEndOfWorldLeaderboardRewardFromEventCard;
