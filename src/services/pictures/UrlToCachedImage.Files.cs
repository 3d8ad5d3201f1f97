/*
 * Names, reads, writes and clears away the cache files. DoSaveFile and DoLoadFile each start a
 * background thread and yield until it sets isDone on the shared ThreadData. Failures inside the
 * thread end up in its error field and aren't thrown, so a caller has to look there before it uses
 * the data. OpenFileAfterWaitingIfNeeded retries when a file is in use, which lets a load and a
 * save of the same path meet.
 */
using System.Collections;
using System.Security.Cryptography;
using System.Text;

// The files in which all pictures of addresses are kept.
public abstract partial class UrlToCachedImage
{
    /// <summary>
    /// With 30 milliseconds after each failure but the last, that makes 99 pauses, or about 3
    /// seconds, before the exception reaches the caller.
    /// </summary>
    private const int OpeningAttempts = 100;
    private const int PauseBetweenAttempts = 30;
    private const float SecondsToSave = 20;

    /// <summary>
    /// The hash turns an address of any length and with any characters into 32 that suit a file
    /// name. The ending is .png whatever the bytes are, and DeleteExpired searches by it.
    /// </summary>
    public static string GetCachePath(string url, string KEY_PREFIX) => Path.Combine(Application.CacheFolder, $"{KEY_PREFIX}{Md5Sum(url)}.png");

    public static string Md5Sum(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    /// <summary>
    /// Age runs from the last write, not the last use. With 7, a file is out of date from exactly 7
    /// days on.
    /// </summary>
    public static bool HasCachedImageExpired(string path, int expirationInDays) =>
        expirationInDays != 0 && (DateTime.Now - File.GetLastWriteTime(path)).TotalDays >= expirationInDays;

    public static bool CanUseCache(string? path, int expirationInDays) =>
        !string.IsNullOrEmpty(path) && File.Exists(path) && !HasCachedImageExpired(path, expirationInDays);

    /// <summary>
    /// A file that can't be deleted stays where it is and the caller isn't told, so clearing up
    /// never breaks a load or save for these reasons.
    /// </summary>
    public static void DeleteFile(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
        }
    }

    /// <summary>Pictures that nobody will read again.</summary>
    public static void DeleteExpired(int expirationInDays)
    {
        try
        {
            if (!Directory.Exists(Application.CacheFolder))
                return;
            // Only names with one of the two prefixes are touched, so other .png files in the
            // folder stay. With 0 days nothing is deleted.
            foreach (var path in Directory.GetFiles(Application.CacheFolder, "*.png"))
                if ((path.Contains(UrlToUIImage.KEY_PREFIX) || path.Contains(UrlToImage.KEY_PREFEX)) && !CanUseCache(path, expirationInDays))
                    DeleteFile(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e);
        }
    }

    /// <summary>Waits while somebody else has the file open.</summary>
    public static FileStream OpenFileAfterWaitingIfNeeded(string path, FileMode mode, FileAccess access, FileShare share)
    {
        // Only errors that may pass, such as a file in use, are retried. A missing file or folder
        // is thrown at once, since waiting wouldn't bring it.
        for (var attempt = 1;; attempt++)
            try
            {
                return File.Open(path, mode, access, share);
            }
            catch (IOException e) when (attempt < OpeningAttempts
                && e is not (FileNotFoundException or DirectoryNotFoundException or DriveNotFoundException or PathTooLongException))
            {
                // Tested for the second failure alone, so a long wait is logged once and a clash
                // that is over after one pause not at all.
                if (attempt == 2 && MainThread.IsCurrent)
                    Log.Warning($"Main thread is blocked waiting to {access}: {path}");
                Thread.Sleep(PauseBetweenAttempts);
            }
    }

    /// <summary>Writes on a thread of its own while the routine that yields this waits.</summary>
    public static IEnumerator DoSaveFile(ThreadData data)
    {
        var thread = Start(ThreadSave, data);
        for (var start = RealTime.TimeNow; !data.isDone;)
        {
            if (RealTime.TimeNow - start > SecondsToSave)
            {
                // Wakes the thread if it is sleeping between attempts to open the file; ThreadSave
                // catches the resulting exception and tidies up. The routine doesn't wait for
                // that, so error may still be empty when it returns.
                thread.Interrupt();
                Log.Error($"Timed out saving file {data.path}");
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>Reads on a thread of its own while the routine that yields this waits.</summary>
    public static IEnumerator DoLoadFile(ThreadData data)
    {
        Start(ThreadLoad, data);
        while (!data.isDone)
            yield return null;
    }

    private static Thread Start(Action<ThreadData> work, ThreadData data)
    {
        var thread = new Thread(() =>
        {
            work(data);
            // Must come after the work. As isDone is volatile, a routine that sees it true also
            // sees the textureData and error written before.
            data.isDone = true;
        }) { IsBackground = true, Name = nameof(UrlToCachedImage) };
        thread.Start();
        return thread;
    }

    private static void ThreadSave(ThreadData data)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(data.path)!);
            using var file = OpenFileAfterWaitingIfNeeded(data.path, FileMode.Create, FileAccess.Write, FileShare.None);
            file.Write(data.textureData);
        }
        catch (Exception e)
        {
            data.error = $"Failed to save data: {data.path} error: {e.Message}";
            // A file cut off halfway would look fresh to CanUseCache, so what was written is
            // removed.
            DeleteFile(data.path);
        }
    }

    private static void ThreadLoad(ThreadData data)
    {
        try
        {
            // Several loads may read the file together, but none while ThreadSave has it open,
            // because that shares it with nobody.
            using var file = OpenFileAfterWaitingIfNeeded(data.path, FileMode.Open, FileAccess.Read, FileShare.Read);
            data.textureData = new byte[file.Length];
            file.ReadExactly(data.textureData);
        }
        catch (Exception e)
        {
            data.error = $"Failed to load data: {data.path} error: {e.Message}";
        }
    }

    /// <summary>What a routine shares with the thread that reads or writes for it.</summary>
    public sealed class ThreadData(string path, byte[]? textureData = null)
    {
        public readonly string path = path;
        public byte[] textureData = textureData ?? [];
        public string error = "";
        public volatile bool isDone;
    }
}
