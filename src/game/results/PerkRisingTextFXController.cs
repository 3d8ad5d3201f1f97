using System.Collections;

/// <summary>What a perk has added rises from the results.</summary>
public class PerkRisingTextFXController : Component
{
    private const float Seconds = 1;

    public PerkRisingTextFX? fxPrefab;

    public static PerkRisingTextFXController? Inst => Sole<PerkRisingTextFXController>.Inst;

    public static void LoadAndShow(string text, Transform? parent, float localScale, float x, float y, float z) =>
        Sole<PerkRisingTextFXController>.Use(fx => fx!.Show(text, parent, localScale, x, y, z), false, false);

    public void Show(string text, Transform? parent, float localScale, float x, float y, float z)
    {
        if (text != "")
            UpdateMgr.Inst.StartSequence(DoShow(text, parent, new Vector3(localScale, localScale, 1), new Vector3(x, y, z)));
    }

    protected override void OnCreated() => Sole<PerkRisingTextFXController>.Claim(this);

    protected override void OnDestroyed() => Sole<PerkRisingTextFXController>.Leave(this);

    private IEnumerator DoShow(string text, Transform? parent, Vector3 scale, Vector3 place)
    {
        var copy = Instantiate(fxPrefab!);
        copy.GameObject.SetActive(false);
        copy.Transform.SetParent(parent, false);
        yield return null;
        if (!copy.Exists())
            yield break;
        (copy.Transform.LocalPosition, copy.Transform.LocalScale) = (place, scale);
        copy.textField!.Text = text;
        copy.GameObject.SetActive(true);
        yield return Seconds;
        if (copy.Exists())
            Destroy(copy.GameObject);
    }
}
