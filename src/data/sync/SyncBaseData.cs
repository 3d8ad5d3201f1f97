using System.Diagnostics.CodeAnalysis;
using Halcyra.Utils.Json;

/// <summary>Hears of every local change of a synchronised value.</summary>
public interface ISyncDataValueObserver
{
    void SyncDataLocalValueChanged();
}

/// <summary>
/// A value of a synchronised document: it keeps its own state, says what is to be posted, and takes over what the server knows. The
/// names of these classes travel and are stored.
/// </summary>
public abstract class SyncBaseData : IStorable
{
    public const string TYPE_MARK = "_t_";
    public const string VALUE_MARK = "_v_";
    public const string REAL_VALUE_MARK = "data";

    private ISyncDataValueObserver? vObserver;
    private string? keyNameForDebugging;
    private string? typeNameForDebugging;

    public virtual ISyncDataValueObserver? VObserver
    {
        get => vObserver;
        set => vObserver = value;
    }

    /// <summary>There are changes that the server has not confirmed.</summary>
    public abstract bool IsDirty { get; }

    /// <summary>Nobody knows whether the last post arrived, so the document is fetched before the next one.</summary>
    public virtual bool NeedSyncBeforePost => false;

    /// <summary>A deep copy, of which nobody hears yet.</summary>
    public virtual IStorable Clone()
    {
        var copy = StorableMembers.Copy(this, MemberwiseClone());
        copy.vObserver = null;
        return copy;
    }

    public bool SyncServerData(object? serverData) => SyncServerData(serverData, false);

    /// <summary>Takes over a copy from the server. An old one was made before the last post of this device.</summary>
    public abstract bool SyncServerData(object? serverData, bool isServerDataOld);

    /// <summary>The last post never arrived: what is still on its way has to be sent again.</summary>
    public virtual void TakeBackUnconfirmed()
    {
    }

    /// <summary>The server has lost its copy, or all but an old one: what is here stays, and what that lacks has to be sent again.</summary>
    public abstract void ForgetServer(object? oldServerData = null);

    public abstract SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData);

    public virtual void OnServerDataConvertFailed(object? serverData)
    {
        var data = serverData == null ? "NULL" : JsonText.Write(serverData);
        HOKU.Error($"Failed to convert the server data({typeNameForDebugging} : {keyNameForDebugging}) into our local data. Data: {data}",
            HOKU.Topic.SYNC_DATA);
    }

    public void SetNamesForDebugging(string key, string typeName) => (keyNameForDebugging, typeNameForDebugging) = (key, typeName);

    protected void TellObserver() => VObserver?.SyncDataLocalValueChanged();

    /// <summary>A value together with the name of its kind, so that the other side can make it anew.</summary>
    protected internal static Dictionary<string, object?> Wrap(Type kind, object? data) => Wrap(kind, new Dictionary<string, object?> { [REAL_VALUE_MARK] = data });

    protected static Dictionary<string, object?> Wrap(Type kind, Dictionary<string, object?> content) =>
        new() { [TYPE_MARK] = kind.ToString(), [VALUE_MARK] = content };

    protected internal static bool TryGetContent(object? data, [NotNullWhen(true)] out Dictionary<string, object?>? content)
    {
        content = (data as Dictionary<string, object?>)?.GetValueOrDefault(VALUE_MARK) as Dictionary<string, object?>;
        return content != null;
    }

    /// <summary>The members of a record or a collection, which come in an envelope inside another collection and bare at the top.</summary>
    protected internal static Dictionary<string, object?>? GetMembers(object? data) =>
        TryGetContent(data, out var content) && content.GetValueOrDefault(REAL_VALUE_MARK) is Dictionary<string, object?> inner
            ? inner
            : data as Dictionary<string, object?>;
}

/// <summary>What a value contributes to a post, if anything.</summary>
public sealed class SyncPostDataPair
{
    public SyncPostDataPair()
    {
    }

    public SyncPostDataPair(object? data) => (this.data, hasData) = (data, true);

    public readonly bool hasData;
    public readonly object? data;
}
