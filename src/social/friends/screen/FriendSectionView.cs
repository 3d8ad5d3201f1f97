/// <summary>One page of the friend centre. While it is open, each update of the friends builds its list anew.</summary>
public abstract class FriendSectionView : Component
{
    /// <summary>Shows until the server has said who the friends are.</summary>
    public GameObject? LoadingIndicator;

    private IFriendCenterUpdateService? _updater;
    private CoroutineHandle? _news;

    /// <summary>When the player opened the page the last time. What has changed since stays new as long as it is open.</summary>
    public DateTime LastLook { get; private set; }

    protected abstract string NewsKey { get; }

    protected static IFriendCenterAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendCenterAnalytics>();

    protected static IFriendshipTracker Friends => Locator.Inst.GetRequiredService<IFriendshipTracker>();

    protected static IFriendCenterProfilesService Profiles => Locator.Inst.GetRequiredService<IFriendCenterProfilesService>();

    protected IFriendCenterUpdateService Updater => _updater ??= Locator.Inst.GetRequiredService<IFriendCenterUpdateService>();

    protected override void OnEnabled()
    {
        LastLook = Locator.Inst.GetRequiredService<IBadgeNotificationTracker>().GetDateKeyWasLastCleared(NewsKey);
        Updater.OnUpdated += OnUpdated;
        Updater.UpdateIfOld();
        // Friends answer and give while the page is open.
        _news = this.Follow(Following.Minute, Updater.UpdateIfOld);
    }

    protected override void OnDisabled()
    {
        Updater.OnUpdated -= OnUpdated;
        _news?.Stop();
    }

    protected abstract void Refresh();

    protected static void Clear(RectTransform holder)
    {
        for (var i = holder.ChildCount - 1; i >= 0; i--)
            Destroy(holder.GetChild(i).GameObject);
    }

    protected static T Add<T>(GameObject template, RectTransform holder) where T : Component => Instantiate(template, holder).GetComponent<T>()!;

    private void OnUpdated()
    {
        LoadingIndicator!.SetActive(!Friends.IsTold);
        if (Friends.IsTold)
            Refresh();
    }
}
