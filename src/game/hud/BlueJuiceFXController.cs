using System.Collections;

/// <summary>Sends glowing blobs from a card to the streak meter. They are made ahead, one in each frame.</summary>
public class BlueJuiceFXController : Component
{
    private const int Blobs = 5;

    public BlueJuiceFX? blueJuice;

    private BlueJuiceFX?[]? blueJuices;

    public static BlueJuiceFXController? Inst { get; protected set; }

    public void Prepare() => StartRoutine(MakeBlobs());

    /// <summary>The later a blob stands in the row, the nearer its flight is to the last duration and offset.</summary>
    public void TriggerBlueJuice(Transform? target, Transform? source, float firstDuration, float lastDuration, Vector3 firstOffset,
        Vector3 lastOffset)
    {
        if (blueJuices == null || !target.Exists() || !source.Exists())
            return;
        for (var i = 0; i < Blobs; i++)
        {
            if (blueJuices[i] is not { } blob || !blob.Exists())
                continue;
            var part = i / (Blobs - 1f);
            blob.target = target;
            blob.Transform.Position = source.Position;
            blob.interpolator.duration = firstDuration + (lastDuration - firstDuration) * part;
            blob.targetOffset = firstOffset + (lastOffset - firstOffset) * part;
            blob.Activate();
        }
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
            Log.Warning("There is already an instance of BlueJuiceFXController!");
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst != this)
            return;
        foreach (var blob in blueJuices ?? [])
            Destroy(blob.OrNull()?.GameObject);
        Inst = null;
    }

    private IEnumerator MakeBlobs()
    {
        if (!blueJuice.Exists() || blueJuices != null)
            yield break;
        blueJuices = new BlueJuiceFX?[Blobs];
        for (var i = 0; i < Blobs; i++)
        {
            blueJuices[i] = Instantiate(blueJuice);
            yield return null;
        }
    }
}
