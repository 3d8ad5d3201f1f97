using System.Collections;

/// <summary>Lets a text rise and fade, the faster the longer it takes.</summary>
public sealed class VIPRisingText : Component
{
    private const float Pace = 2;

    private Label? textField;

    public void PlayRisingAnim(float duration, float distance, bool posReset)
    {
        GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoRise(duration, new Vector3(0, distance, 0), posReset), SequenceType.RealTime);
    }

    protected override void OnCreated() => textField = GetComponent<Label>();

    private IEnumerator DoRise(float duration, Vector3 target, bool posReset)
    {
        if (posReset)
            Transform.LocalPosition = Vector3.zero;
        for (var time = 0f; time < duration; time += RealTime.DeltaTime * Pace)
        {
            Place(target, time / duration);
            yield return null;
        }
        Place(target, 1);
        Destroy(this);
    }

    private void Place(Vector3 target, float part)
    {
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, target, part);
        if (textField is { } text && text.Exists())
            text.Color = text.Color.WithAlpha(Maths.Lerp(text.Color.a, 0, part));
    }
}
