public interface IClubIconData
{
    Sprite? FindSprite(string? iconId);

    string? DefaultIconId { get; }
}

/// <summary>The crests that clubs can have, by the ids that clubs carry. The first one stands for all that nobody knows.</summary>
public class ClubIconData : Component, IClubIconData
{
    public ClubIcon[] icons = [];

    public static ClubIconData? Inst => Sole<ClubIconData>.Inst;

    public string? DefaultIconId
    {
        get
        {
            if (icons.Length == 0)
                HOKU.Error("icons are empty", HOKU.Topic.CLUBS);
            return icons.FirstOrDefault()?.id;
        }
    }

    public static bool CheckHasInst_NoCreate() => Inst.Exists();

    public Sprite? FindSprite(string? iconId) => (Array.Find(icons, icon => icon.id == iconId) ?? icons.FirstOrDefault())?.sprite;

    protected override void OnCreated() => Sole<ClubIconData>.Claim(this);

    protected override void OnDestroyed() => Sole<ClubIconData>.Leave(this);

    public class ClubIcon
    {
        public string id = "";
        public Sprite? sprite;
    }
}

/// <summary>The crests for those who are given what they need.</summary>
public class ClubIconDataWrapper : IClubIconData
{
    public string? DefaultIconId => Data?.DefaultIconId;

    private static ClubIconData? Data
    {
        get
        {
            if (!ClubIconData.CheckHasInst_NoCreate())
                HOKU.Error("ClubIconDataWrapper accessing the club icon data too early!", HOKU.Topic.CLUBS);
            return ClubIconData.Inst;
        }
    }

    public Sprite? FindSprite(string? iconId) => Data?.FindSprite(iconId);
}

/// <summary>A crest that can be chosen.</summary>
public class ClubIconPanel : Component
{
    public string iconId = "";
    public Image? imgUI;

    public void SetupIcon(string iconId)
    {
        this.iconId = iconId;
        imgUI!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(iconId);
    }

    /// <summary>Wired to the crest.</summary>
    public void OnClicked() => ClubBrowseUIController.LoadAndCall(picker => picker.OrNull()?.IconClicked(iconId), false, true);

    protected override void OnFirstStep() => SetupIcon(iconId);
}
