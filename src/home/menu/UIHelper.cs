public static class UIHelper
{
    /// <summary>Minutes and seconds; there are no hours.</summary>
    public static string FormatTime(int time) => time < 0 ? "?:??" : $"{time / 60}:{time % 60:00}";

    public static string FormatNumber(int num) => num.Grouped();
}
