using System.Collections;

/// <summary>Lets objects wake that would otherwise only wake when they are first shown.</summary>
public sealed class ForceCallAwake : Dispatcher
{
    public GameObject?[] objectsToAwaken = [];

    /// <summary>An object below an inactive parent leaves it for a moment.</summary>
    public bool allowUnparent = true;

    /// <summary>They also live through one frame, so that they begin.</summary>
    public bool forceCallStartToo;

    public event Callback? onAfterAwake;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var target in objectsToAwaken)
            Locator.Inst.GetRequiredService<IUpdateMgrService>().StartSequence(Awaken(target), SequenceType.RealTime);
    }

    private IEnumerator Awaken(GameObject? target)
    {
        if (target.Exists() && !target.ActiveInHierarchy)
        {
            var (wasActive, parent) = (target.ActiveSelf, target.Transform.Parent);
            target.SetActive(true);
            var leaves = allowUnparent && !target.ActiveInHierarchy;
            if (leaves)
                target.Transform.SetParent(null, true);
            if (forceCallStartToo)
                yield return null;
            if (!target.Exists())
                yield break;
            if (leaves && target.Transform.Parent == null && parent.Exists())
                target.Transform.SetParent(parent, true);
            target.SetActive(wasActive);
        }
        onAfterAwake?.Invoke(this);
    }
}
