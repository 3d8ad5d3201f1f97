using System.Collections;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>All loaded scene objects and configuration assets by name. They are listed at most once a frame, however many rows ask.</summary>
public sealed class LiveOpsObjectFinder(IUpdateMgrService updateMgrService)
{
    private ILookup<string, EngineObject>? nameToList;
    private CoroutineHandle? clearCoro;

    /// <summary>Scene objects come first.</summary>
    public IEnumerable<EngineObject> this[string name] => (nameToList ?? Cache())[name];

    /// <summary>Objects have come or gone; the next question lists them anew.</summary>
    public void Clear()
    {
        clearCoro?.Stop();
        nameToList = null;
    }

    private ILookup<string, EngineObject> Cache()
    {
        nameToList = SceneManager.AllObjects(true).Concat<EngineObject>(AssetList.All).ToLookup(static found => found.Name, StringComparer.Ordinal);
        updateMgrService.StartSequence(ref clearCoro, ClearNextFrame(), SequenceType.RealTime);
        return nameToList;
    }

    private IEnumerator ClearNextFrame()
    {
        yield return null;
        nameToList = null;
    }
}
