public class LanguageSelectionPlayerData : IStorable
{
    public string? currentLanguage;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
