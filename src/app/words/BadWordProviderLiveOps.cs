/*
 * Builds one word collection from a static list that AddToList fills. Load starts a routine that
 * waits frame by frame for the live-ops system, then compiles the words present by then into a
 * WordCollection and sets IsReady, which lets BadWordManager search them. Words added after that
 * are not searched for until Load runs again.
 */
using System.Collections;

/// <summary>The source for words of the live configuration.</summary>
public sealed class BadWordLiveOps : BadWordSource
{
    public int SkipHeaderLines;
    public int SkipFooterLines;
    public char SplitChar = '#';
}

/// <summary>Brings the words of the live configuration, once that is there.</summary>
public sealed class BadWordProviderLiveOps : BadWordProvider
{
    private static readonly List<string> badWordLiveOpsList = [];

    public BadWordLiveOps? resource;

    /// <summary>In seconds.</summary>
    public float timeOut = 600;

    public override IEnumerable<BadWordSource> Sources => resource.Exists() ? [resource] : [];

    private static ILiveOpsSystem LiveOps => Locator.Inst.GetRequiredService<ILiveOpsSystem>();

    /// <summary>Takes the place of the earlier words.</summary>
    public static void AddToList(string[]? words)
    {
        // Null or an empty array keeps the earlier words.
        if (words is null or [])
            return;
        badWordLiveOpsList.Clear();
        // An empty word would add an empty alternative to the pattern, and that matches at any
        // word boundary.
        badWordLiveOpsList.AddRange(words.Where(static word => word != ""));
    }

    public override void Load() => StartRoutine(DoLoad());

    public void Save() => Log.Warning("Save not implemented!");

    private IEnumerator DoLoad()
    {
        Collections.Clear();
        for (var elapsed = 0f; !LiveOps.IsInitialized; elapsed += RealTime.DeltaTime)
        {
            if (elapsed > timeOut)
            {
                HOKU.Warn("Timed out waiting to update bad word list from liveops!", HOKU.Topic.LIVEOPS);
                // Leaves before IsReady is set, so a first load that times out adds no words to
                // any search.
                yield break;
            }
            yield return null;
        }
        if (badWordLiveOpsList.Count == 0 || !resource.Exists())
            LogNoWords();
        else
            Collections.Add(new WordCollection(resource, badWordLiveOpsList));
        IsReady = true;
    }
}
