using System.Collections;

/// <summary>
/// Fetches and posts documents. Two requests never share a document: the second waits until the first is answered. Before a post leaves,
/// the documents are on the disk as sent, so that a kill can make no step count twice.
/// </summary>
public sealed class SyncDataNetwork
{
    private static SyncDataNetwork? inst;

    private readonly HashSet<string> inProgress = [];
    private bool _applicationQuitting;

    // A host that starts is a new run of the program.
    static SyncDataNetwork() => FrameSystems.AddReset(static () => inst = null);

    private SyncDataNetwork() => Application.Quitting += () => _applicationQuitting = true;

    public static SyncDataNetwork Inst => inst ??= new SyncDataNetwork();

    private static lorvane.syncdatastore Store => Locator.Inst.GetRequiredService<IIntegratedNetwork>().Api<lorvane.syncdatastore>();

    /// <summary>Forgets what is under way.</summary>
    public void Reset() => inProgress.Clear();

    public CoroutineHandle Get(IReadOnlyList<SyncDataNamespace> namespaces, string? versionKey, Action<bool, string?>? handler) =>
        Start(DoGet(namespaces, versionKey, handler));

    public void Post(IReadOnlyList<SyncDataNamespace> namespaces, Action<bool, string?>? handler) => Start(DoPost(namespaces, handler));

    /// <summary>Another player's documents, to look at.</summary>
    public void GetOtherPlayersSyncData(string userId, IReadOnlyList<SyncDataNamespace> namespaces,
        Action<string?, List<lorvane.syncdatastore.SyncServerNamespace>?> handler)
    {
        List<lorvane.syncdatastore.Namespace> wanted = [.. namespaces.Select(one => new lorvane.syncdatastore.Namespace(one.Namespace, userId))];
        Store.Get(wanted, CurrentTime.Now(), null).Call(reply =>
        {
            if (reply is not { Success: true })
            {
                LogFailure("SyncDataNetwork.GetOtherPlayer failed: ", ErrorOf(reply), reply?.Exception?.ToString());
                handler(ErrorOf(reply), null);
            }
            else if (FindFlaw(reply.response) != null)
            {
                handler("Server response is invalid", null);
            }
            else
            {
                var documents = reply.response!._embedded!;
                handler(null, [.. namespaces.Select(one => documents.GetValueOrDefault(one.Namespace)).OfType<lorvane.syncdatastore.SyncServerNamespace>()]);
            }
        });
    }

    private static CoroutineHandle Start(IEnumerator sequence) => UpdateMgr.Inst.StartSequence(sequence, SequenceType.RealTime);

    private IEnumerator DoGet(IReadOnlyList<SyncDataNamespace> namespaces, string? versionKey, Action<bool, string?>? handler)
    {
        while (IsInProgress(namespaces))
            yield return null;
        Mark(namespaces, true);
        Guarded("exception in SyncDataNetwork.Get", namespaces, false, handler, () =>
        {
            if (string.IsNullOrEmpty(versionKey))
                versionKey = SyncDataNamespace.GET_VERSION_KEY_VALUE_FROM_PERMANENT_STORAGE(null);
            List<lorvane.syncdatastore.Namespace> wanted =
                [.. namespaces.Where(static one => one.Uuid != null).Select(static one => new lorvane.syncdatastore.Namespace(one.Namespace, one.Uuid!))];
            if (wanted.Count == 0)
            {
                Mark(namespaces, false);
                handler?.Invoke(false, "no namespace to get...");
                return;
            }
            Store.Get(wanted, CurrentTime.Now(), versionKey).Call(reply =>
            {
                Mark(namespaces, false);
                if (reply is { Success: true })
                {
                    ProcessServerResponse(reply, namespaces, handler, false);
                    return;
                }
                if (IsWorthLogging(ErrorOf(reply)))
                    HOKU.Error("SyncDataNetwork.Get failed: ", HOKU.Topic.SYNC_DATA, ErrorOf(reply));
                handler?.Invoke(false, ErrorOf(reply));
            });
        });
    }

    private IEnumerator DoPost(IReadOnlyList<SyncDataNamespace> namespaces, Action<bool, string?>? handler)
    {
        while (IsInProgress(namespaces))
            yield return null;
        Mark(namespaces, true);
        Guarded("SyncDataNetwork.Post failed: Unknown error", namespaces, true, handler, () =>
        {
            SyncDataNamespace[] dirty = [.. namespaces.Where(static one => one.HasDataToPost(true, false))];
            Mark(namespaces, false);
            if (dirty.Length == 0)
            {
                handler?.Invoke(true, null);
                return;
            }
            SyncDataNamespace[] uncertain = [.. dirty.Where(static one => one.NeedSyncBeforePost)];
            if (uncertain.Length == 0)
                Start(DoPostWithoutCheckingSyncFirst(dirty, handler));
            else
                Get(uncertain, null, (success, error) => PostAfterRefresh(dirty, success, error, handler));
        });
    }

    private void PostAfterRefresh(SyncDataNamespace[] dirty, bool success, string? error, Action<bool, string?>? handler)
    {
        if (success)
        {
            Start(DoPostWithoutCheckingSyncFirst(dirty, handler));
            return;
        }
        LogFailure("SyncDataNetwork.Post failed: GET failed", error, error);
        FailPost(dirty);
        handler?.Invoke(false, error);
    }

    private IEnumerator DoPostWithoutCheckingSyncFirst(SyncDataNamespace[] dirty, Action<bool, string?>? handler)
    {
        while (IsInProgress(dirty))
            yield return null;
        Mark(dirty, true);
        var body = new Dictionary<string, lorvane.syncdatastore.PostDataStoreModel>();
        if (!Guarded("exception in SyncDataNetwork.Post", dirty, true, handler, () =>
        {
            foreach (var one in dirty)
                if (one.TryGetPostData(out var data, true, true))
                {
                    body.Add(one.Namespace, data);
                    one.SaveToLocal();
                }
        }))
            yield break;
        // What leaves now must be known as sent after a kill, or it would be sent again.
        yield return GamePrefs.Inst.WaitUntilWritten(dirty);
        Guarded("exception in SyncDataNetwork.Post", dirty, true, handler, () => Store.Post(body).Call(reply => FinishPost(reply, dirty, handler)));
    }

    private void FinishPost(IEndpointResponse<lorvane.syncdatastore.SyncServerResponse>? reply, SyncDataNamespace[] dirty, Action<bool, string?>? handler)
    {
        Mark(dirty, false);
        if (reply is { Success: true })
        {
            ProcessServerResponse(reply, dirty, handler, true);
            return;
        }
        var error = ErrorOf(reply);
        if (IsWorthLogging(error))
            LogFailure("SyncDataNetwork.Post failed: ", error, error, $"({string.Concat(dirty.Select(static one => one.GetType().Name + ","))})");
        FailPost(dirty);
        handler?.Invoke(false, error);
    }

    private void ProcessServerResponse(IEndpointResponse<lorvane.syncdatastore.SyncServerResponse> reply, IReadOnlyList<SyncDataNamespace> namespaces,
        Action<bool, string?>? handler, bool isPost)
    {
        if (FindFlaw(reply.response) is { } flaw)
        {
            if (isPost)
                FailPost(namespaces);
            handler?.Invoke(false, flaw);
            return;
        }
        foreach (var one in namespaces)
        {
            var document = reply.response!._embedded!.GetValueOrDefault(one.Namespace);
            if (document == null && !isPost)
                one.TakeBackUnconfirmed();
            one.SyncServerData(document, true);
        }
        handler?.Invoke(true, null);
    }

    private static string? FindFlaw(lorvane.syncdatastore.SyncServerResponse? response)
    {
        if (response?._embedded != null)
            return null;
        var flaw = $"SyncDataNetwork.ProcessServerResponse syncServerRes{(response == null ? "" : "._embedded")} is null";
        HOKU.Warn(flaw, HOKU.Topic.SYNC_DATA);
        return flaw;
    }

    /// <summary>A failure in here ends the request for all its documents.</summary>
    private bool Guarded(string message, IReadOnlyList<SyncDataNamespace> namespaces, bool isPost, Action<bool, string?>? handler, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error(message, HOKU.Topic.SYNC_DATA, exception);
            Mark(namespaces, false);
            if (isPost)
                FailPost(namespaces);
            handler?.Invoke(false, exception.Message);
            return false;
        }
    }

    /// <summary>Nothing is taken back: what is on its way stays so, and the next post fetches the document first.</summary>
    private void FailPost(IReadOnlyList<SyncDataNamespace> namespaces)
    {
        Mark(namespaces, false);
        foreach (var one in namespaces)
            one.FailedPost();
    }

    private static void LogFailure(string message, string? error, string? info1, string? info2 = null)
    {
        if (error == IntegratedNetwork.TIME_OUT_ERROR)
            HOKU.Warn(message + error, HOKU.Topic.SYNC_DATA);
        else
            HOKU.Error(message, HOKU.Topic.SYNC_DATA, info1, info2);
    }

    private bool IsWorthLogging(string? error) => !_applicationQuitting && error != IntegratedNetwork.CANCELLED_FOR_RESTART_ERROR;

    private static string? ErrorOf(IEndpointResponse? reply) => reply?.Exception?.Message;

    private bool IsInProgress(IReadOnlyList<SyncDataNamespace> namespaces) => namespaces.Any(one => inProgress.Contains(one.GetType().Name));

    private void Mark(IReadOnlyList<SyncDataNamespace> namespaces, bool isInProgress)
    {
        foreach (var one in namespaces)
            if (isInProgress)
                inProgress.Add(one.GetType().Name);
            else
                inProgress.Remove(one.GetType().Name);
    }
}
