using System.Collections;

/// <summary>
/// Fetches and posts documents. Two requests never share a document: the second waits until the first is answered, and each gives back only
/// what it holds itself. Before a post leaves, the documents are on the disk as sent, so that a kill can make no step count twice.
/// </summary>
public sealed class SyncDataNetwork
{
    private static SyncDataNetwork? inst;

    /// <summary>Which request holds a document, by the document's class.</summary>
    private readonly Dictionary<string, object> holders = [];
    private bool _applicationQuitting;

    // A host that starts is a new run of the program.
    static SyncDataNetwork()
    {
        FrameSystems.AddReset(static () => inst = null);
        // Requests that end with their services give nothing back.
        Locator.AddReset(static () => inst?.Reset());
    }

    private SyncDataNetwork() => Application.Quitting += () => _applicationQuitting = true;

    public static SyncDataNetwork Inst => inst ??= new SyncDataNetwork();

    private static lorvane.syncdatastore Store => Locator.Inst.GetRequiredService<IIntegratedNetwork>().Api<lorvane.syncdatastore>();

    /// <summary>Forgets what is under way. Answers that still come belong to nobody.</summary>
    public void Reset() => holders.Clear();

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
        var request = new object();
        while (!TryHold(namespaces, request))
            yield return null;
        Guarded("exception in SyncDataNetwork.Get", request, [], handler, () =>
        {
            if (namespaces.All(static one => one.Uuid == null))
            {
                Release(request);
                handler?.Invoke(false, "no namespace to get...");
                return;
            }
            Fetch(namespaces, versionKey, reply =>
            {
                if (!Release(request))
                    handler?.Invoke(false, IntegratedNetwork.CANCELLED_FOR_RESTART_ERROR);
                else if (reply is { Success: true })
                    ProcessServerResponse(reply, namespaces, handler, false);
                else
                    FailGet(ErrorOf(reply), handler);
            });
        });
    }

    private static void Fetch(IReadOnlyList<SyncDataNamespace> namespaces, string? versionKey,
        Action<IEndpointResponse<lorvane.syncdatastore.SyncServerResponse>?> handler)
    {
        if (string.IsNullOrEmpty(versionKey))
            versionKey = SyncDataNamespace.GET_VERSION_KEY_VALUE_FROM_PERMANENT_STORAGE(null);
        List<lorvane.syncdatastore.Namespace> wanted =
            [.. namespaces.Where(static one => one.Uuid != null).Select(static one => new lorvane.syncdatastore.Namespace(one.Namespace, one.Uuid!))];
        Store.Get(wanted, CurrentTime.Now(), versionKey).Call(reply => handler(reply));
    }

    private void FailGet(string? error, Action<bool, string?>? handler)
    {
        if (IsWorthLogging(error))
            HOKU.Error("SyncDataNetwork.Get failed: ", HOKU.Topic.SYNC_DATA, error);
        handler?.Invoke(false, error);
    }

    /// <summary>Holds the documents from the first look at them to the answer, so that nothing else can become of them in between.</summary>
    private IEnumerator DoPost(IReadOnlyList<SyncDataNamespace> namespaces, Action<bool, string?>? handler)
    {
        var request = new object();
        while (!TryHold(namespaces, request))
            yield return null;
        Guarded("SyncDataNetwork.Post failed: Unknown error", request, namespaces, handler, () =>
        {
            SyncDataNamespace[] dirty = [.. namespaces.Where(static one => one.HasDataToPost(true, false))];
            Release(request);
            if (dirty.Length == 0)
            {
                handler?.Invoke(true, null);
                return;
            }
            TryHold(dirty, request);
            SyncDataNamespace[] uncertain = [.. dirty.Where(static one => one.NeedSyncBeforePost)];
            if (uncertain.Length == 0)
                Start(Send(dirty, request, handler));
            else
                Fetch(uncertain, null, reply => SendAfterRefresh(reply, uncertain, dirty, request, handler));
        });
    }

    private void SendAfterRefresh(IEndpointResponse<lorvane.syncdatastore.SyncServerResponse>? reply, SyncDataNamespace[] uncertain,
        SyncDataNamespace[] dirty, object request, Action<bool, string?>? handler)
    {
        var error = !IsHolding(request) ? IntegratedNetwork.CANCELLED_FOR_RESTART_ERROR
            : reply is { Success: true } ? FindFlaw(reply.response) : ErrorOf(reply);
        if (error == null)
        {
            Apply(reply!.response!, uncertain, false);
            Start(Send(dirty, request, handler));
            return;
        }
        Release(request);
        if (IsWorthLogging(error))
            LogFailure("SyncDataNetwork.Post failed: GET failed", error, error);
        FailPost(dirty);
        handler?.Invoke(false, error);
    }

    private IEnumerator Send(SyncDataNamespace[] dirty, object request, Action<bool, string?>? handler)
    {
        var body = new Dictionary<string, lorvane.syncdatastore.PostDataStoreModel>();
        if (!Guarded("exception in SyncDataNetwork.Post", request, dirty, handler, () =>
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
        Guarded("exception in SyncDataNetwork.Post", request, dirty, handler, () =>
        {
            if (dirty.Any(GamePrefs.Inst.HasFailed))
            {
                Array.ForEach(dirty, static one => one.TakeBackUnconfirmed());
                throw new IOException("The documents could not be written, so their changes stay here");
            }
            Store.Post(body).Call(reply => FinishPost(reply, request, dirty, handler));
        });
    }

    private void FinishPost(IEndpointResponse<lorvane.syncdatastore.SyncServerResponse>? reply, object request, SyncDataNamespace[] dirty,
        Action<bool, string?>? handler)
    {
        if (!Release(request))
        {
            handler?.Invoke(false, IntegratedNetwork.CANCELLED_FOR_RESTART_ERROR);
            return;
        }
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

    private static void ProcessServerResponse(IEndpointResponse<lorvane.syncdatastore.SyncServerResponse> reply,
        IReadOnlyList<SyncDataNamespace> namespaces, Action<bool, string?>? handler, bool isPost)
    {
        var flaw = FindFlaw(reply.response);
        if (flaw == null)
            Apply(reply.response!, namespaces, isPost);
        else if (isPost)
            FailPost(namespaces);
        handler?.Invoke(flaw == null, flaw);
    }

    private static void Apply(lorvane.syncdatastore.SyncServerResponse response, IReadOnlyList<SyncDataNamespace> namespaces, bool isPost)
    {
        foreach (var one in namespaces)
        {
            var document = response._embedded!.GetValueOrDefault(one.Namespace);
            if (document == null && !isPost)
                one.ForgetServer();
            one.SyncServerData(document, true);
        }
    }

    private static string? FindFlaw(lorvane.syncdatastore.SyncServerResponse? response)
    {
        if (response?._embedded != null)
            return null;
        var flaw = $"SyncDataNetwork.ProcessServerResponse syncServerRes{(response == null ? "" : "._embedded")} is null";
        HOKU.Warn(flaw, HOKU.Topic.SYNC_DATA);
        return flaw;
    }

    /// <summary>A failure in here ends the request, and the post of these documents.</summary>
    private bool Guarded(string message, object request, IReadOnlyList<SyncDataNamespace> posted, Action<bool, string?>? handler, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error(message, HOKU.Topic.SYNC_DATA, exception);
            Release(request);
            FailPost(posted);
            handler?.Invoke(false, exception.Message);
            return false;
        }
    }

    /// <summary>Nothing is taken back: what is on its way stays so, and the next post fetches the document first.</summary>
    private static void FailPost(IReadOnlyList<SyncDataNamespace> namespaces)
    {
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

    private bool IsHolding(object request) => holders.ContainsValue(request);

    private bool TryHold(IReadOnlyList<SyncDataNamespace> namespaces, object request)
    {
        if (namespaces.Any(one => holders.ContainsKey(one.GetType().Name)))
            return false;
        foreach (var one in namespaces)
            holders[one.GetType().Name] = request;
        return true;
    }

    /// <summary>False if the request held nothing any more.</summary>
    private bool Release(object request)
    {
        string[] held = [.. holders.Where(one => one.Value == request).Select(static one => one.Key)];
        return held.Count(holders.Remove) > 0;
    }
}
