/*
 * Counts what is drawn and uploaded in running totals, which EndFrame moves into the public
 * properties before it sets them to zero. Readers therefore see the last whole frame, not the one
 * being drawn.
 */
namespace Engine;

/// <summary>What one frame sent to the graphics card. Whoever draws counts here. Main thread.</summary>
public static class DrawStats
{
    /// <summary>
    /// The number of a BatchEnd is its index here, so its values must run from 0 without gaps.
    /// </summary>
    private static readonly int[] s_ends = new int[Enum.GetValues<BatchEnd>().Length], s_lastEnds = new int[s_ends.Length];
    private static int s_calls, s_triangles, s_instances, s_uploads, s_uploadBytes;

    /// <summary>All these are of the last whole frame.</summary>
    public static int Calls { get; private set; }

    public static int Triangles { get; private set; }
    public static int Instances { get; private set; }
    public static int Uploads { get; private set; }
    public static int UploadBytes { get; private set; }

    public static int Ends(BatchEnd why) => s_lastEnds[(int)why];

    public static void Draw(int triangles, BatchEnd why, int instances = 1)
    {
        s_calls++;
        // Two triangles drawn in ten instances count as twenty, but as one call.
        s_triangles += triangles * instances;
        s_instances += instances;
        s_ends[(int)why]++;
    }

    public static void Upload(int bytes)
    {
        s_uploads++;
        s_uploadBytes += bytes;
    }

    internal static void EndFrame()
    {
        (Calls, Triangles, Instances, Uploads, UploadBytes) = (s_calls, s_triangles, s_instances, s_uploads, s_uploadBytes);
        s_calls = s_triangles = s_instances = s_uploads = s_uploadBytes = 0;
        s_ends.CopyTo(s_lastEnds, 0);
        Array.Clear(s_ends);
    }
}
