/// <summary>The volcano in the club's village: the lava stands as high as the club has filled it, and Moku swims on it.</summary>
public class ClubVolcano : Component
{
    /// <summary>Shares of the glass: what is always there, and what a full volcano leaves free.</summary>
    private const float Least = 0.16f, Most = 0.78f;

    public Image? lava;
    public GameObject? moku;

    protected override void OnEnabled()
    {
        ClubsOperationManager.Inst.onClubPerksSynced += Show;
        Show(ClubsOperationManager.Inst.GetCurrentPerkWithoutNetworkCall());
    }

    protected override void OnDisabled() => ClubsOperationManager.Inst.onClubPerksSynced -= Show;

    private void Show(ClubPerksModel? perks)
    {
        var height = Least + (Most - Least) * Math.Clamp((perks?.VolcanoProgressInIntegerForm ?? 0) / 100f, 0, 1);
        lava!.FillAmount = height;
        var surface = lava.GameObject.RectTransform;
        moku!.RectTransform.AnchoredPosition = new Vector2(0, surface.AnchoredPosition.y + surface.Rect.height * height - 6);
    }
}
