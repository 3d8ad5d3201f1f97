/// <summary>Brings everything up to date that the friends' screens show, and tells them.</summary>
public interface IFriendCenterUpdateService
{
    void Update();

    /// <summary>Does nothing soon after another update.</summary>
    void UpdateIfOld();

    bool IsUpdating();

    /// <summary>Who subscribes after an update is called at once.</summary>
    event Action? OnUpdated;
}

public sealed class FriendCenterUpdateService(IFriendCenterFriendshipsUpdater friendCenterFriendshipsUpdater, IFriendshipTracker friendTracker,
    IFriendCenterCoinSharingTracker coinSharing, IFriendCenterProfilesService profilesService) : IFriendCenterUpdateService
{
    private static readonly TimeSpan StaysFresh = TimeSpan.FromSeconds(20);

    private bool _isUpdating;
    private bool _doneUpdating;
    private Action? _onUpdated;
    private DateTime updatedAt;
    private CoroutineHandle? nextTry;

    public event Action? OnUpdated
    {
        add
        {
            if (_doneUpdating)
                value?.Invoke();
            _onUpdated += value;
        }
        remove => _onUpdated -= value;
    }

    public bool IsUpdating() => _isUpdating;

    public bool IsDoneUpdating() => _doneUpdating;

    public void UpdateIfOld()
    {
        if (!_isUpdating && CurrentTime.Now() - updatedAt > StaysFresh)
            Update();
    }

    public void Update()
    {
        (_isUpdating, _doneUpdating) = (true, false);
        friendCenterFriendshipsUpdater.Update(error =>
        {
            if (error != "")
            {
                Finish();
                nextTry?.Stop();
                nextTry = UpdateMgr.Inst.DelayedCall((float)StaysFresh.TotalSeconds, TryAgain);
                return;
            }
            friendTracker.UpdateFriendships();
            coinSharing.Update();
            profilesService.Refresh(Finish);
        });
    }

    private void Finish()
    {
        (_isUpdating, _doneUpdating, updatedAt) = (false, true, CurrentTime.Now());
        _onUpdated?.Invoke();
    }

    /// <summary>As long as somebody waits for it.</summary>
    private void TryAgain()
    {
        if (_onUpdated != null && !_isUpdating)
            Update();
    }
}
