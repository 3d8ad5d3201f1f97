namespace Brontal.Analytics;

/// <summary>
/// Keeps batches until the collector has taken them, a file each. Those without a device token are partial and wait for one. From any thread, but
/// the first question reads the folder.
/// </summary>
public sealed class EventBatchRepository(MountPoint files, int maxStoredBatches)
{
    private const string Tag = "MIRANDEL-ANALYTICS EventBatchRepository";
    private const string Full = ".batch";
    private const string Partial = ".batchPartial";

    private readonly Lock gate = new();
    private HashSet<string>? names;

    public List<string> PersistedBatches => Ids(Full);

    public List<string> PersistedPartialBatches => Ids(Partial);

    private HashSet<string> Names => names ??= Recover();

    /// <summary>None when there is no room, here or on the disk.</summary>
    public string? Persist(byte[] batch, bool isPartial)
    {
        var id = Guid.NewGuid().ToString("N");
        lock (gate)
            return Names.Count < maxStoredBatches && Write(id + (isPartial ? Partial : Full), batch) ? id : null;
    }

    public bool UpdatePartialBatch(string id, byte[] batch)
    {
        lock (gate)
            return Write(id + Full, batch) && Remove(id + Partial);
    }

    public bool Delete(string id)
    {
        lock (gate)
            return Remove(Names.Contains(id + Full) ? id + Full : id + Partial);
    }

    /// <summary>None for one that cannot be read.</summary>
    public byte[]? Get(string id)
    {
        try
        {
            return files.ReadAllBytes(id + (Names.Contains(id + Partial) ? Partial : Full));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZBLogger.LogError($"Failed to load raw saved batch id [{id}]: {exception.Message}", Tag);
            return null;
        }
    }

    private List<string> Ids(string ending)
    {
        lock (gate)
            return [.. Names.Where(name => Path.GetExtension(name) == ending).Select(static name => Path.GetFileNameWithoutExtension(name)!)];
    }

    private HashSet<string> Recover()
    {
        try
        {
            return [.. files.GetFiles("", "*.batch*").Where(static name => Path.GetExtension(name) is Full or Partial)];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZBLogger.LogError($"Unable to list stored batches: {exception.Message}", Tag);
            return [];
        }
    }

    private bool Write(string name, byte[] batch) => Try("Unable to persist event batch because the disk is full or no longer writable", () =>
    {
        files.WriteAllBytes(name, batch);
        Names.Add(name);
    });

    private bool Remove(string name) => Names.Contains(name) && Try($"Could not delete batch {name}", () =>
    {
        files.DeleteFile(name);
        Names.Remove(name);
    });

    private static bool Try(string complaint, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZBLogger.LogError($"{complaint}: {exception.Message}", Tag);
            return false;
        }
    }
}
