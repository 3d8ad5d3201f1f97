using System.Collections;

/// <summary>
/// Resizes a texture in place. The pixels are worked on by threads of their own, a share of the rows each, while the returned
/// routine waits; only then is the texture touched again. One job at a time.
/// </summary>
public sealed partial class TextureScaler
{
    private readonly Lock mutex = new();
    private int oldWidth;
    private int oldHeight;
    private int newWidth;
    private int newHeight;
    private float invScaleX;
    private float invScaleY;
    private Color[] srcPixels = [];
    private Color[] midPixels = [];
    private Color[] dstPixels = [];
    private int finishCount;
    private Exception? failure;

    /// <summary>Averages what each new pixel covers, or blends between the old ones if nothing shrinks.</summary>
    public IEnumerator HighQualityReduction(Texture tex, int _newWidth, int _newHeight, bool _hqReduction = true, bool _makeNoLongerReadable = true)
    {
        Prepare(tex, _newWidth, _newHeight);
        dstPixels = new Color[newWidth * newHeight];
        return _hqReduction && (newWidth < oldWidth || newHeight < oldHeight) ? Reduce(tex) : Blend(tex, _makeNoLongerReadable);
    }

    public IEnumerator Point(Texture tex, int newWidth, int newHeight, bool _makeNoLongerReadable = true) =>
        ThreadedScale(tex, newWidth, newHeight, PointScale);

    public IEnumerator Bilinear(Texture tex, int newWidth, int newHeight, bool _makeNoLongerReadable = true) =>
        ThreadedScale(tex, newWidth, newHeight, BilinearScale);

    /// <summary>Gives the texture a new size and empty pixels.</summary>
    public static void Reinitialize(Texture tex, int newWidth, int newHeight) => tex.Replace(newWidth, newHeight, new byte[newWidth * newHeight * 4]);

    private IEnumerator Reduce(Texture tex)
    {
        midPixels = new Color[newWidth * oldHeight];
        yield return OnThreads(ReduceRows, oldHeight);
        yield return OnThreads(ReduceColumns, newHeight);
        // Whoever keeps reduced pictures in files reads them right afterwards.
        Finish(tex, true);
    }

    private IEnumerator Blend(Texture tex, bool makeNoLongerReadable)
    {
        yield return OnThreads(BlendRows, newHeight);
        Finish(tex, !makeNoLongerReadable);
    }

    private IEnumerator ThreadedScale(Texture tex, int width, int height, Action<ThreadData> scale)
    {
        Prepare(tex, width, height);
        dstPixels = new Color[newWidth * newHeight];
        yield return OnThreads(scale, newHeight);
        Finish(tex, true);
    }

    private void Prepare(Texture tex, int width, int height)
    {
        (oldWidth, oldHeight, newWidth, newHeight) = (tex.Width, tex.Height, width, height);
        (invScaleX, invScaleY) = ((float)oldWidth / newWidth, (float)oldHeight / newHeight);
        srcPixels = PixelRows.Read(tex);
    }

    private void Finish(Texture tex, bool staysReadable)
    {
        tex.KeepsPixels = staysReadable;
        PixelRows.Write(tex, newWidth, newHeight, dstPixels);
        (srcPixels, midPixels, dstPixels) = ([], [], []);
    }

    /// <summary>Shares the rows among the processor's cores and waits for all of them, also for those that fail.</summary>
    private IEnumerator OnThreads(Action<ThreadData> work, int rows)
    {
        var cores = Math.Min(Device.ProcessorCount, rows);
        (finishCount, failure) = (0, null);
        for (var i = 0; i < cores; i++)
        {
            var share = new ThreadData(rows / cores * i, i == cores - 1 ? rows : rows / cores * (i + 1));
            new Thread(() => Run(work, share)) { IsBackground = true, Name = nameof(TextureScaler) }.Start();
        }
        while (Volatile.Read(ref finishCount) < cores)
            yield return null;
        if (failure != null)
            throw new InvalidOperationException("The picture could not be resized", failure);
    }

    private void Run(Action<ThreadData> work, ThreadData share)
    {
        Exception? thrown = null;
        try
        {
            work(share);
        }
        catch (Exception exception)
        {
            thrown = exception;
        }
        lock (mutex)
        {
            failure ??= thrown;
            finishCount++;
        }
    }

    /// <summary>The rows from <paramref name="Start"/> up to, but without, <paramref name="End"/>.</summary>
    public readonly record struct ThreadData(int Start, int End);
}
