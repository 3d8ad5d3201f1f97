using System.Collections;

public interface ISeasonalEventProgressSequenceView : IMonobehaviorView
{
    /// <summary>With the object's place.</summary>
    event Action<int> ProgessObjectAnimationComplete;

    event Action ProjectObjectsPositionReset;

    int CachedProgressObjectsCount { get; }

    void InstantiateAndCacheProgressObjects(int count);

    void ResetProgressObjectsToOrigin(int count);

    void HideProgressObject(int index);

    void AnimateObjectsToTarget(int count, float delayPerObject);

    void SetInputBlockerState(bool isActive);
}

/// <summary>Points that fly to the meter, one after another.</summary>
public class SeasonalEventProgressSequenceView : MonobehaviorView, ISeasonalEventProgressSequenceView
{
    public const float MINI_MOKU_SCALE = 2;

    public GameObject? MiniMokuPrefab;
    public GameObject? SequenceOrigin;
    public GameObject? SequenceTarget;
    public GameObject? InputBlocker;
    public GameObject? miniMokuScoringPFX_GO;

    private readonly List<GameObject> _cachedMiniMokuObjects = [];

    public event Action<int> ProgessObjectAnimationComplete = static _ => { };

    public event Action ProjectObjectsPositionReset = static () => { };

    public int CachedProgressObjectsCount => _cachedMiniMokuObjects.Count;

    public void InstantiateAndCacheProgressObjects(int count)
    {
        LorvaneAudio.Inst.OrNull()?.PlaySFXMiniMokuWooHoo();
        for (; count > 0; count--)
            _cachedMiniMokuObjects.Add(Instantiate(MiniMokuPrefab!, Transform));
    }

    public void ResetProgressObjectsToOrigin(int count)
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoReset());

        IEnumerator DoReset()
        {
            foreach (var one in _cachedMiniMokuObjects.Take(count))
            {
                one.SetActive(true);
                one.Transform.Position = SequenceOrigin!.Transform.Position;
                one.Transform.LocalScale = new Vector3(MINI_MOKU_SCALE, MINI_MOKU_SCALE, MINI_MOKU_SCALE);
            }
            yield return null;
            ProjectObjectsPositionReset();
        }
    }

    public void HideProgressObject(int index) => _cachedMiniMokuObjects[index].SetActive(false);

    public void AnimateObjectsToTarget(int count, float delayPerObject)
    {
        for (var i = 0; i < count; i++)
        {
            var (place, flight) = (i, _cachedMiniMokuObjects[i].GetComponent<HideNSeekResultsUIAnim>()!);
            flight.SetTarget(SequenceTarget!.Transform);
            flight.AnimateToHUD(place * delayPerObject, () => Land(place, isLast: place == count - 1), () => miniMokuScoringPFX_GO.OrNull()?.SetActive(true));
        }
    }

    public void SetInputBlockerState(bool isActive) => InputBlocker.OrNull()?.SetActive(isActive);

    protected override void RegisterController() => Services.Of<ISeasonalEventProgressSequenceController>().RegisterView(this);

    private void Land(int place, bool isLast)
    {
        if (!this.Exists())
            return;
        ProgessObjectAnimationComplete(place);
        LorvaneAudio.Inst.OrNull()?.PlaySFXIncrementStart(place);
        if (isLast)
            miniMokuScoringPFX_GO.OrNull()?.SetActive(false);
    }
}
