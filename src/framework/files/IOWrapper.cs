/// <summary>The file system for services that are tested without one.</summary>
public interface IIOWrapper
{
    bool FileExists(string file);

    void FileDelete(string file);

    DateTime GetLastWriteTime(string file);
}

public sealed class IOWrapper : IIOWrapper
{
    public bool FileExists(string file) => File.Exists(file);

    public void FileDelete(string file) => File.Delete(file);

    public DateTime GetLastWriteTime(string file) => File.GetLastWriteTime(file);
}
