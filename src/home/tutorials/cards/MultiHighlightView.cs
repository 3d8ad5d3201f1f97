using System.Collections;

public interface IMultiHighlightView
{
    void MoveSpotlightToIndex(int index);

    void PlaySpotlightMoveAnim();

    IMultiHighlightController GetController();
}

/// <summary>Marks one of several objects below it, and lets a spotlight glide there.</summary>
public class MultiHighlightView : Component, IMultiHighlightView
{
    private const float Arrived = 9.9999994e-11f;

    public GameObject? SpotlightObject;

    /// <summary>Seconds that smoothing takes.</summary>
    public float SpotlightMoveTime;

    private IMultiHighlightController? _controller;
    private HighlightableObjectView[] _highlightViews = [];
    private Vector3[]? _highlightViewPositions;

    /// <summary>Zero when there is nowhere to go.</summary>
    private Vector3 _spotlightTarget;
    private Vector3 _spotlightVelocity;

    public IMultiHighlightController GetController() => _controller ??= new MultiHighlightController(this, GetHighlightableViews());

    public List<IHighlightableObjectView> GetHighlightableViews() => [.. _highlightViews = GetComponentsInChildren<HighlightableObjectView>(true)];

    /// <summary>To be called whenever the objects have been made or arranged anew.</summary>
    public void CacheObjectPositions()
    {
        _controller = new MultiHighlightController(this, GetHighlightableViews());
        _highlightViewPositions = Array.ConvertAll(_highlightViews, static view => view.Transform.Position);
    }

    public void MoveSpotlightToIndex(int index)
    {
        if (index < 0 || index >= _highlightViews.Length)
            return;
        if (_highlightViewPositions == null)
            UpdateMgr.Inst.StartSequence(GameObject, DoSnapAfterLayout(index));
        else
            _spotlightTarget = _highlightViewPositions[index];
    }

    public void SnapSpotlightToTarget(int targetIndex) =>
        SpotlightObject.OrNull()?.Transform.Position = _highlightViews[targetIndex].Transform.Position;

    public void PlaySpotlightMoveAnim() => SpotlightObject.OrNull()?.GetComponent<Animator>()?.SetTrigger("PlaySnap");

    protected override void OnStep()
    {
        if (_spotlightTarget.sqrMagnitude < Arrived || !SpotlightObject.Exists())
            return;
        var light = SpotlightObject.Transform;
        light.Position = Vector3.SmoothDamp(
            light.Position, _spotlightTarget, ref _spotlightVelocity, SpotlightMoveTime, float.PositiveInfinity, Clock.Delta);
        if ((light.Position - _spotlightTarget).sqrMagnitude < Arrived)
            _spotlightTarget = Vector3.zero;
    }

    private IEnumerator DoSnapAfterLayout(int index)
    {
        yield return null;
        if (index < _highlightViews.Length && _highlightViews[index].Exists())
            SnapSpotlightToTarget(index);
    }
}
