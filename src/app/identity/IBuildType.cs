[GameService]
public interface IBuildType
{
    [WhenAbsent(true)]
    bool IsFinal();

    bool IsProfile();

    bool IsDebug();
}
