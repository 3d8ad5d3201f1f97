using System.Collections;

/// <summary>Frames around cards, arrows and fingers. They all leave together.</summary>
public partial class LorvaneFtueSequenceController
{
    private const string ArrowPath = "group/loc_layer/arrowgroup";
    private const string BorderPath = "group/loc_layer/bordergroup";

    private readonly List<GameObject> fingerSelectorObjects = [];
    private bool showArrow;

    /// <summary>New players on their own road see a finger instead of an arrow.</summary>
    private static bool PointsWithFinger => LorvaneOnboardingConfig.IsActiveNewIntroIsland() || LorvaneOnboardingConfig.IsNewOnboardingPath();

    public void HideArrow() => showArrow = false;

    /// <param name="greenSelector">For a card to play; the other colour is for the card to play it onto.</param>
    public CoroutineHandle ShowArrow(Card card, bool greenSelector, bool arrow)
    {
        return UpdateMgr.Inst.StartSequence(greenSelector && arrow && PointsWithFinger ? PointWithFinger(card) : Point());

        IEnumerator Point()
        {
            var template = greenSelector ? greenIndicatorPrefab : redIndicatorPrefab;
            if (!template.Exists() || !card.Exists())
                yield break;
            showArrow = true;
            var selector = Instantiate(template.GameObject);
            if (!arrow)
                selector.Transform.Find(ArrowPath)?.GameObject.SetActive(false);
            Place(selector.Transform, card.root, Vector3.zero, Vector3.one);
            yield return PulseUntilHidden(selector.GetComponent<Anim2dPlayer>()!);
        }
    }

    /// <summary>An arrow on its own, at a point of the view and so far from the camera.</summary>
    public CoroutineHandle ShowArbitraryArrow(Vector3 screenPos)
    {
        const float nearest = 2, farthest = 20, usual = 5;
        return UpdateMgr.Inst.StartSequence(PointAlone(arrow =>
        {
            if (screenPos.z is < nearest or > farthest)
                screenPos.z = usual;
            if (Camera.Main is { } camera)
                arrow.Position = camera.ViewportToWorld(screenPos);
        }));
    }

    public CoroutineHandle ShowArbitraryArrowLocalPos(Transform worldTransform, Vector3 localPos, Vector3 localScale, Quaternion localRotation) =>
        UpdateMgr.Inst.StartSequence(PointAlone(arrow =>
        {
            Place(arrow, worldTransform, localPos, localScale);
            arrow.LocalRotation = localRotation;
        }));

    /// <summary>The frame on the waste card, which comes first, holds the fingers too.</summary>
    private IEnumerator PointWithFinger(Card card)
    {
        if (!greenIndicatorFinger.Exists() || !card.Exists())
            yield break;
        var finger = Instantiate(greenIndicatorFinger);
        Place(finger.Transform, card.root, Vector3.zero, Vector3.one);
        var animator = finger.Transform.GetChild(0).GetComponent<Animator>();
        AnimatorHelper.PlayAnimation(animator, "Show");
        fingerSelectorObjects.Add(finger);
        OnFingerSelectorShown();
        while (showArrow && finger.Exists())
            yield return null;
        fingerSelectorObjects.Remove(finger);
        if (!finger.Exists())
            yield break;
        AnimatorHelper.PlayAnimation(animator, "Hide");
        Destroy(finger);
    }

    /// <summary>One hand is enough; the other cards keep their frames.</summary>
    private void OnFingerSelectorShown()
    {
        foreach (var finger in fingerSelectorObjects.Skip(1))
            if (finger.Exists() && finger.Transform.GetChild(0) is { ChildCount: > 0 } selector)
                selector.GetChild(0).GameObject.SetActive(false);
    }

    private static void Place(Transform selector, Transform parent, Vector3 position, Vector3 scale)
    {
        selector.SetParent(parent, false);
        (selector.LocalPosition, selector.LocalRotation, selector.LocalScale) = (position, Quaternion.identity, scale);
    }

    private IEnumerator PointAlone(Action<Transform> place)
    {
        if (!greenIndicatorPrefab.Exists())
            yield break;
        showArrow = true;
        var arrow = Instantiate(greenIndicatorPrefab.GameObject);
        arrow.Transform.Find(BorderPath)?.GameObject.SetActive(false);
        place(arrow.Transform);
        yield return null;
        yield return PulseUntilHidden(arrow.GetComponent<Anim2dPlayer>()!);
    }

    private IEnumerator PulseUntilHidden(Anim2dPlayer selector)
    {
        selector.Action("Play_display");
        while (showArrow && selector.Exists() && selector.isPlaying)
            yield return null;
        if (selector.Exists())
            selector.Action("Play_pulse");
        while (showArrow && selector.Exists())
            yield return null;
        if (!selector.Exists())
            yield break;
        selector.Action("Play_hide");
        while (selector.Exists() && selector.isPlaying)
            yield return null;
        if (selector.Exists())
            Destroy(selector.GameObject);
        yield return null;
    }
}
