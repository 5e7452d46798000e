/*
 * Holds one logged line and turns it into the row that a list shows. The constructor fixes the
 * index, zone, name id and log id key; MessageChild files and looks up lines by that key. ToRow
 * has RowText build the shown text only when the form, the view id switch or the day differs from
 * the last call, and otherwise puts the kept text into a new LogData.
 */
namespace yxMobile;

public sealed partial class CMessageWindow
{
    /// <summary>One line in the log.</summary>
    public sealed class MessageData(int index, int zoneId, string text, ChatLine line)
    {
        private (RowForm Form, bool ShowsViewId, DateTime Day) _madeFor;
        private string? _rowText, _timeText;

        /// <summary>Counts the lines of its child.</summary>
        public int m_index { get; } = index;

        public int m_zoneId { get; } = zoneId;

        /// <summary>With the speaker's name.</summary>
        public string m_text { get; } = text;

        /// <summary>As it came.</summary>
        public ChatLine Line { get; } = line;

        /// <summary>In brackets after a blank, or empty.</summary>
        public string m_nameId { get; } = Bracketed(line.NameId);

        /// <summary>0xAARRGGBB.</summary>
        public int m_color => unchecked((int)0xFF000000 + (Line.R << 16) + (Line.G << 8) + Line.B);

        /// <summary>Null for a line without a log id.</summary>
        public string? LogIdKey { get; } =
            line.LogId == 0 ? null : MessageChild.makeLogIdKey(zoneId, line.LogId, line.MsgType, line.ChatTime, line.TalksCharacterId);

        /// <summary>The texts are kept, because every new line has all rows read again.</summary>
        public LogData ToRow(RowForm form, bool isShowViewId, DateTime now)
        {
            // Only the date of now counts: later calls on the same day get the kept text, and the
            // first call after midnight makes it anew. Just one text is kept, so callers that
            // alternate between forms rebuild it each time.
            if (_rowText is null || _madeFor != (form, isShowViewId, now.Date))
            {
                _madeFor = (form, isShowViewId, now.Date);
                // Must precede RowText, which reads _timeText.
                _timeText = makeTimeString(Line.ChatTime, now);
                _rowText = RowText(form, isShowViewId);
            }
            return new()
            {
                m_index = m_index,
                m_text = _rowText,
                m_color = m_color,
                m_message = Line.Text,
                m_name = Line.Name,
                m_nameId = m_nameId,
                m_talksCharacterId = Line.TalksCharacterId,
                m_timestamp = Line.ChatTime,
                m_msgType = Line.MsgType,
                m_msgCat = Line.Category,
                m_zoneId = m_zoneId,
            };
        }

        private static string Bracketed(string nameId) => nameId.Length > 0 ? $" ({nameId})" : "";

        private string RowText(RowForm form, bool isShowViewId)
        {
            // Tell and Raw match first, so the view id never changes them.
            string row = form switch
            {
                RowForm.Tell => $"[{Line.Name}]{Line.Text} ",
                RowForm.Raw => Line.Text,
                _ when isShowViewId && Line.TalksPlatformViewId.Length > 0 =>
                    makeMessageText(Line.MsgType, Line.Category, Line.Text, Line.TalksPlatformViewId),
                _ => $"{m_text}\t{m_nameId}",
            };
            // With name "Ann", text "hi", a name id and time text T, Tell gives "[Ann]hi (T)";
            // without a name id it stays "[Ann]hi " with the last blank.
            return form is RowForm.Timed or RowForm.Tell && _timeText is not null && m_nameId.Length > 0 ? $"{row}({_timeText})" : row;
        }
    }
}
