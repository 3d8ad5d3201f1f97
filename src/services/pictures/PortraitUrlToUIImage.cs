using System.Collections;

/// <summary>Shows a player's portrait. Many rows may want the same one; it is loaded once and stays in memory while any of them is there.</summary>
public class PortraitUrlToUIImage : UrlToUIImage
{
    private static IPortraitUrlToUIImageQueueManager Queues => Locator.Inst.GetRequiredService<IPortraitUrlToUIImageQueueManager>();

    public override CoroutineHandle GetSprite(string? _url, Action<Sprite>? onSuccess, Action<string>? onFailure, object? owner) =>
        UpdateMgr.Inst.StartSequence(DoGetSprite(_url!, onSuccess, onFailure, owner, false, true));

    public override CoroutineHandle GetSpriteWithoutSavingImageToStorage(string? _url, Action<Sprite>? onSuccess, Action<string>? onFailure,
        object? owner) => UpdateMgr.Inst.StartSequence(DoGetSprite(_url!, onSuccess, onFailure, owner, true, true));

    protected override IEnumerator DoGetSprite(string url, Action<Sprite>? onSuccess, Action<string>? onFailure, object? owner,
        bool skipSavingImageToStorage, bool cacheSprite)
    {
        if (string.IsNullOrEmpty(url))
        {
            HOKU.Error("DoGetSprite null or blank url", HOKU.Topic.URL_TO_IMAGE);
            yield break;
        }
        var queues = Queues;
        queues.QueueSuccessCallback(url, sprite =>
        {
            // Each of them keeps it from here on, whoever has loaded it.
            Locator.Inst.GetRequiredService<IUrlToUIImageSpriteMemoryCache>().GetSprite(url, owner);
            onSuccess?.Invoke(sprite);
        });
        queues.QueueFailureCallback(url, onFailure);
        if (queues.IsLoadingInProgress(url))
            yield break;
        queues.SetLoadingInProgress(url);
        var isOver = false;
        // Whatever ends the load, the next request must not wait for it.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (!isOver)
                Fail("The download ended early");
        });
        yield return base.DoGetSprite(url, sprite =>
        {
            isOver = true;
            queues.ProcessSuccessQueue(url, sprite);
        }, Fail, owner, skipSavingImageToStorage, cacheSprite);

        void Fail(string error)
        {
            isOver = true;
            queues.ProcessFailureQueue(url, error);
            HOKU.Error("DoGetSprite onFailure callback", HOKU.Topic.URL_TO_IMAGE, error);
        }
    }
}
