/// <summary>Measures what work allocates on this thread once it is warm.</summary>
public static class Garbage
{
    private const int Rounds = 4;

    /// <summary>
    /// The least of some rounds: what the work allocates shows in each, while lists grow only in the first, and a collection that
    /// another thread sets off adds some bytes to the count of the round it hits.
    /// </summary>
    /// <param name="times">How often the work is done in one round.</param>
    /// <returns>Bytes of a round.</returns>
    public static long Of(int times, Action work)
    {
        long least = long.MaxValue;
        for (int round = 0; round < Rounds && least > 0; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < times; i++)
            {
                work();
            }
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
