using System.Globalization;

namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>Tells that the servers rest, and until when.</summary>
    /// <param name="charaNum">Characters of the player there.</param>
    /// <param name="startDate">The least date when it is not known.</param>
    /// <param name="isLUMO">For the newer windows.</param>
    public string getMaintenanceMessage(int charaNum, DateTime startDate, DateTime endDate, bool isLUMO)
    {
        string text = charaNum != 0 ? Texts.MAINTENANCE_CHARACTERS_SAFE : Texts.MAINTENANCE_COME_BACK;
        if (startDate == DateTime.MinValue || endDate == DateTime.MinValue)
        {
            return text;
        }
        string times = isLUMO ? Texts.MAINTENANCE_TIME_TWO_LINES : Texts.MAINTENANCE_TIME;
        return $"{text}@n{times.Replace("<START>", Hour(startDate)).Replace("<END>", Hour(endDate))}";
    }

    private static string Hour(DateTime time) => time.ToString("H:mm", CultureInfo.InvariantCulture);
}
