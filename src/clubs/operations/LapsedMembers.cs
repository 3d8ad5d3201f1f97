/// <summary>Who stays away for long is about to lose his club. Who plays again keeps it.</summary>
internal sealed class LapsedMembers(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    private const HOKU.Topic Topic = HOKU.Topic.CLUB_LAPSED_MEMBER_REMOVAL;

    /// <summary>
    /// Only a member record with flaggedForRemoval set leads to a request. No caller hears the
    /// outcome, so problems show up in the log alone.
    /// </summary>
    public void CheckForLapsedMemberReactivation() => Clubs.GetMember(UserId, false, false, static (member, error) =>
    {
        if (error != null)
        {
            // NOT_FOUND only says that there is no member record, so it is not logged as an error.
            if (error.code != ZOZNetworkError.NOT_FOUND)
                HOKU.Error($"{error.code} - {error.message}", Topic);
        }
        else if (member == null)
            HOKU.Warn("No club member", Topic);
        else if (member.flaggedForRemoval)
            Network.ReactivateLapsedMember(Reactivated);
    });

    /// <summary>
    /// The callback gets the raw network error, and the cache is not updated here.
    /// </summary>
    public void SnoozeLapsedMember(string userId, Action<ClubMemberModel?, ZOZNetworkError?>? callback) => Network.SnoozeLapsedMember(userId, callback);

    private static void Reactivated(ClubMemberModel? member, ZOZNetworkError? error)
    {
        if (error != null)
            HOKU.Error($"{error.code} - {error.message}", Topic);
        else if (member != null)
            Cache.AddOrUpdateMember(member);
        else
            HOKU.Warn("Reactivation resulted in no club member", Topic);
    }
}
