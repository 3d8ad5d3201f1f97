/// <summary>Asks the server about newcomers. Every callback tells whether an answer came.</summary>
public interface IFriendReferralNetworkService
{
    void Get(string userId, Action<GetFriendReferralsResponse?, bool> callback);

    /// <summary>The player has come by somebody's link.</summary>
    void SetReferralStatus(string targetTuid, Action<FriendReferralGenericResponse?, bool> callback);

    void GetSelfData(Action<FriendReferralSelfData?, bool> callback);

    void ReduceGiftsUnclaimed(int giftsClaimed, string requestId, Action<FriendReferralGenericResponse?, bool> callback);

    void SetFTUEViewed(bool ftueViewed, Action<FriendReferralGenericResponse?, bool> callback);

    /// <summary>The share sheet has been used.</summary>
    void TellShared();
}

/// <summary>
/// Each request goes through Call, which logs a failure under the method's name and then still
/// calls back. A callback therefore comes for good and bad answers alike, and the flag tells which
/// it was.
/// </summary>
public sealed class FriendReferralNetworkService(IIntegratedNetwork network, ITimeUtils timeUtils) : IFriendReferralNetworkService
{
    /// <summary>For what must not be done twice.</summary>
    private static readonly float[] OneTry = [RetryPolicy.DEFAULT_TIMEOUT];

    /// <summary>
    /// Here the flag asks for more than elsewhere: an answer must have come, and the server must
    /// have set success in it.
    /// </summary>
    public void Get(string userId, Action<GetFriendReferralsResponse?, bool> callback) => Call(nameof(Get),
        network.Api<lorvane.friend_referral.get>().Get(userId), (reply, success) => callback(reply, success && reply?.success == true));

    public void SetReferralStatus(string targetTuid, Action<FriendReferralGenericResponse?, bool> callback) =>
        Call(nameof(SetReferralStatus), network.Api<lorvane.friend_referral.setReferralStatus>().Post(targetTuid), callback);

    /// <summary>
    /// Takes the player's data out of the reply. The flag can be true while the data is null, if
    /// the server sent none, so callers check the data too.
    /// </summary>
    public void GetSelfData(Action<FriendReferralSelfData?, bool> callback) => Call(nameof(GetSelfData),
        network.Api<lorvane.friend_referral.get_self_data>().Get(), (reply, success) => callback(reply?.selfData, success));

    /// <summary>
    /// Sent with a single try. When the answer is lost, FriendReferralManager compares the counts
    /// instead of sending it again.
    /// </summary>
    public void ReduceGiftsUnclaimed(int giftsClaimed, string requestId, Action<FriendReferralGenericResponse?, bool> callback) =>
        Call(nameof(ReduceGiftsUnclaimed), network.Api<lorvane.friend_referral.reduceGiftsUnclaimed>().Post(giftsClaimed, requestId), callback,
            new RetryPolicy(OneTry));

    public void SetFTUEViewed(bool ftueViewed, Action<FriendReferralGenericResponse?, bool> callback) =>
        Call(nameof(SetFTUEViewed), network.Api<lorvane.friend_referral.setFtueViewed>().Post(ftueViewed), callback);

    public void TellShared() => Call(nameof(TellShared), network.Api<lorvane.friend_referral.linkShared>().Post(), static (_, _) => { });

    /// <summary>
    /// T is a class so that null can stand for no answer. Methods that name no retries pass on the
    /// default policy.
    /// </summary>
    private void Call<T>(string name, IEndpointExecutor<T> request, Action<T?, bool> callback, RetryPolicy retries = default) where T : class => request.Call(reply =>
    {
        if (!reply.Success)
            HOKU.Error($"FriendReferralNetworkService.{name} did not receive back", HOKU.Topic.FRIEND_REFERRAL);
        // After a failure the body is dropped even if there was one, so nobody takes it for an
        // answer.
        callback(reply.Success ? reply.response : null, reply.Success);
    }, retries, timeUtils.NowUTC);
}
