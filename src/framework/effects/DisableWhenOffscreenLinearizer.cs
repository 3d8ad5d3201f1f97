using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// Looks after rows of objects below it that follow each other in space. Only the two ends of what is seen are tested each frame.
/// </summary>
public class DisableWhenOffscreenLinearizer : Component
{
    private readonly Dictionary<int, Layer> layersDict = [];
    private readonly List<Layer> layers = [];

    public static bool TryRegister(DisableWhenOffscreen? entry)
    {
        if (!entry.Exists() || entry.GetComponentInParent<DisableWhenOffscreenLinearizer>(true) is not { } linearizer)
            return false;
        linearizer.Register(entry);
        return true;
    }

    public void Register(DisableWhenOffscreen entry)
    {
        if (!layersDict.TryGetValue(entry.linearizerLayerId, out var layer))
        {
            layersDict.Add(entry.linearizerLayerId, layer = new Layer());
            layers.Add(layer);
        }
        layer.list.Add(entry);
        entry.DisableUpdates();
    }

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, DoUpdate(), syncStart: false);

    private IEnumerator DoUpdate()
    {
        while (true)
        {
            foreach (var layer in layers)
                layer.Update();
            yield return null;
        }
    }

    public class Layer
    {
        public readonly List<DisableWhenOffscreen> list = [];

        /// <summary>The first and the last entry that is seen.</summary>
        public int leftIndex;
        public int rightIndex;

        public void Update()
        {
            // Who builds a row anew leaves the old one behind.
            if (list.RemoveAll(static entry => !entry.Exists()) > 0)
                (leftIndex, rightIndex) = (0, 0);
            UpdateEdge(ref leftIndex, false);
            rightIndex = Math.Max(rightIndex, leftIndex);
            UpdateEdge(ref rightIndex, true);
            if (rightIndex >= leftIndex)
                return;
            leftIndex = rightIndex;
            UpdateEdge(ref leftIndex, false);
        }

        /// <summary>An end that is seen moves outwards, one that is not moves inwards until it meets what is seen.</summary>
        private void UpdateEdge(ref int end, bool isRight)
        {
            if (!TryLook(end, out var isSeen))
                return;
            var step = isSeen == isRight ? 1 : -1;
            while (TryLook(end + step, out var isNextSeen) && (!isSeen || isNextSeen))
            {
                end += step;
                if (isNextSeen != isSeen)
                    return;
            }
        }

        private bool TryLook(int index, out bool isSeen)
        {
            isSeen = false;
            if (index < 0 || index >= list.Count || !list[index].Exists())
                return false;
            list[index].ManualUpdate(out isSeen);
            return true;
        }
    }
}
