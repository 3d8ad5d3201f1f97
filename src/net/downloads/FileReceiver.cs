namespace Halcyra.Networking;

/// <summary>Writes a download to a file. What is there already stays until the new file is complete.</summary>
public class FileReceiver(string targetPath) : IDataReceiver
{
    /// <summary>Of what has come so far.</summary>
    public const string PartExtension = ".part";

    private FileStream? fileStream;

    public string TargetPath { get; } = Validation.CheckString(targetPath, nameof(targetPath));

    private string PartPath => TargetPath + PartExtension;

    public virtual void OnStart(string url, long expectedSize) => fileStream = new FileStream(PartPath, FileMode.Create, FileAccess.Write);

    public virtual void OnDataReceived(byte[] data, int bytesToRead) => fileStream!.Write(data, 0, bytesToRead);

    public virtual void OnComplete()
    {
        fileStream!.Dispose();
        SafeFile.Insist(() => File.Move(PartPath, TargetPath, true));
        fileStream = null;
    }

    public virtual void OnCancel() => DropPart();

    public virtual void OnFailed(Exception? error)
    {
        DropPart();
        if (error != null)
            Log.Exception(error);
    }

    private void DropPart()
    {
        if (fileStream == null)
            return;
        try
        {
            fileStream.Dispose();
            File.Delete(PartPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next download writes over it.
        }
        fileStream = null;
    }
}
