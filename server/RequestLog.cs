using System.Text;

namespace Server;

/// <summary>
/// One line a request: time, method, address, status, milliseconds. Queries, headers and bodies stay out,
/// because they carry what identifies the player. A log that cannot be written costs no request its answer.
/// </summary>
internal sealed class RequestLog(string file) : IDisposable
{
    private const long LargestFile = 1 << 20;

    private readonly Lock gate = new();
    private FileStream? stream;

    public void Write(DateTimeOffset time, Request request, Reply reply, TimeSpan taken, string? problem)
    {
        var host = request.IsForGame ? "" : "//" + request.Origin.Host;
        var line = $"{time:yyyy-MM-dd HH:mm:ss.fff} {request.Method} {host}{request.Path} {reply.Status} {taken.TotalMilliseconds:0.0}{(problem == null ? "" : " " + problem)}\n";
        lock (gate)
        {
            try
            {
                stream ??= Open();
                stream.Write(Encoding.UTF8.GetBytes(line));
                if (stream.Length > LargestFile) Turn();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The next line may find room again.
            }
        }
    }

    public void Dispose() => stream?.Dispose();

    private void Turn()
    {
        stream!.Dispose();
        stream = null;
        File.Move(file, file + ".old", true);
    }

    /// <summary>Without a buffer, so that nothing is left to fail later.</summary>
    private FileStream Open() => new(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, 0);
}
