public partial class AnnouncementCfgCollection : DataAsset
{
    /// <summary>Templates that show each reward in a tile, by the first part of their names.</summary>
    public string[] updatedRewardOfferAnnouncementTemplates = [];
    public AnnouncementCfg[] announcements = [];

    /// <summary>
    /// Without globals or a collection in them each read makes a new, empty collection, so lookups
    /// give null instead of throwing.
    /// </summary>
    public static AnnouncementCfgCollection Inst => LorvaneGlobals.Inst?.announcementCfgCollection ?? new();

    public AnnouncementCfg? GetAnnouncementCfgById(string? id) => Array.Find(announcements, announcement => announcement.id == id);
}

public sealed class AnnouncementCfgCollectionWrapper : LiveOpsScriptableObjectConfigWrapper<AnnouncementCfgCollection>, IAnnouncementCfgCollection
{
    public string[] UpdatedRewardOfferAnnouncementTemplates => IsLoaded(true) ? GlobalConfigObject!.updatedRewardOfferAnnouncementTemplates : [];

    protected override AnnouncementCfgCollection? GlobalConfigObject => LorvaneGlobals.Inst?.announcementCfgCollection;

    /// <summary>
    /// A blank announcement with an empty id means that the collection isn't loaded; null means
    /// that it is loaded but has no such id. Callers have to tell the two apart.
    /// </summary>
    public AnnouncementCfg? GetAnnouncementCfgById(string? id) => IsLoaded(true) ? GlobalConfigObject!.GetAnnouncementCfgById(id) : new AnnouncementCfg();
}
