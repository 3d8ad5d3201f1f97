namespace Server;

/// <summary>
/// One line a request: time, method, address, status, milliseconds. Queries, headers and bodies stay out,
/// because they carry what identifies the player.
/// </summary>
internal sealed class RequestLog(string file) : IDisposable
{
    private const long LargestFile = 1 << 20;

    private readonly Lock gate = new();
    private StreamWriter writer = Open(file);

    public void Write(DateTimeOffset time, Request request, Reply reply, TimeSpan taken, string? problem)
    {
        lock (gate)
        {
            var host = request.IsForGame ? "" : "//" + request.Origin.Host;
            writer.WriteLine($"{time:yyyy-MM-dd HH:mm:ss.fff} {request.Method} {host}{request.Path} {reply.Status} {taken.TotalMilliseconds:0.0}{(problem == null ? "" : " " + problem)}");
            if (writer.BaseStream.Length > LargestFile) Turn();
        }
    }

    public void Dispose() => writer.Dispose();

    private void Turn()
    {
        writer.Dispose();
        File.Move(file, file + ".old", true);
        writer = Open(file);
    }

    private static StreamWriter Open(string file) =>
        new(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
}
