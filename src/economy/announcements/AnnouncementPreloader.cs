public interface IAnnouncementPreloader
{
    void BumpDownload(IAnnouncementCfg cfg);
}

[NotBuilt]
public static partial class AnnouncementPreloader
{
    public static void BumpDownload(IAnnouncementCfg cfg)
    {
    }

    public static void StaticCleanup()
    {
    }
}

public sealed class AnnouncementPreloaderWrapper : IAnnouncementPreloader
{
    public void BumpDownload(IAnnouncementCfg cfg) => AnnouncementPreloader.BumpDownload(cfg);
}
