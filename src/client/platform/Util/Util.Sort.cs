/*
 * Sorts arrays and lists in place with a quicksort whose order for equal keys is not stable. The
 * public overloads only choose the range and the key, m_sort or the number itself, and all end in
 * Sort. That method splits a range around a pivot, calls itself for the left part and loops on for
 * the right one.
 */
namespace util;

/// <summary>Sorting by number. Callers see how equal keys come out, so the steps must stay as they are.</summary>
public static partial class Util
{
    public static void quickSort(QSData[] records, bool sortAsc) => quickSort(records, 0, records.Length - 1, sortAsc);

    public static void quickSort(List<QSData> list, bool sortAsc) => quickSort(list, 0, list.Count - 1, sortAsc);

    [Spare]
    public static void quickSort(int[] values, bool sortAsc) => quickSort(values, 0, values.Length - 1, sortAsc);

    /// <param name="right">The last place, included.</param>
    public static void quickSort(QSData[] data, int left, int right, bool sortAsc) => Sort(data, left, right, sortAsc, static d => d.m_sort);

    public static void quickSort(List<QSData> data, int left, int right, bool sortAsc) => Sort(data, left, right, sortAsc, static d => d.m_sort);

    [Spare]
    public static void quickSort(int[] data, int left, int right, bool sortAsc) => Sort(data, left, right, sortAsc, static v => v);

    private static void Sort<T>(IList<T> data, int left, int right, bool ascending, Func<T, int> keyOf)
    {
        // Ends at once for one element or none; an empty array arrives with right = -1.
        while (left < right)
        {
            // The key is copied, because the element it came from may move during the swaps.
            int pivot = keyOf(data[left + (right - left) / 2]);
            int i = left;
            int j = right;
            while (i <= j)
            {
                // Strict comparison stops at keys equal to the pivot, which keeps both scans
                // inside the range.
                while (ascending ? keyOf(data[i]) < pivot : keyOf(data[i]) > pivot)
                {
                    i++;
                }
                while (ascending ? pivot < keyOf(data[j]) : keyOf(data[j]) < pivot)
                {
                    j--;
                }
                // Equal places are swapped too, since both indexes must move on or the loop would
                // not end.
                if (i <= j)
                {
                    (data[i], data[j]) = (data[j], data[i]);
                    i++;
                    j--;
                }
            }
            // Now j is below i. Ascending 3, 1, 2 has pivot 1 and becomes 1, 3, 2 with j = 0 and i
            // = 1, so places 1 to 2 remain.
            Sort(data, left, j, ascending, keyOf);
            left = i;
        }
    }

    /// <summary>Something to be sorted.</summary>
    public sealed class QSData(int sort, object? param)
    {
        public int m_sort = sort;
        public object? m_param = param;

        public QSData() : this(0, null)
        {
        }
    }
}
