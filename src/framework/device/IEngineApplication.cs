[GameService]
public interface IEngineApplication
{
    void OpenURL(string url);

    void Quit();
}
