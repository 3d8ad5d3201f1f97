/// <summary>
/// Values three and four, when left out, are passed as empty strings, not null.
/// </summary>
[GameService]
public interface ITempAnalyticHelper
{
    void SendTempAnalytic(string? value_varchar2, string? value_varchar3 = "", string? value_varchar4 = "");
}
