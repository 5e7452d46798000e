using System.Globalization;

namespace yxMobile;

public sealed partial class ItemGachaDataSet
{
    /// <summary>A picture or a dressed character that shows prizes: one line of words such as "model:1 face:3 i:501 i:502".</summary>
    public sealed class AppExtData
    {
        public string m_dataText = "", m_imagePath = "", m_description = "";
        public bool m_analyzed;

        /// <summary>-1 for no character.</summary>
        public int m_modelType = -1;
        public int m_faceNo, m_hairType, m_hairColor;

        // What the character wears: prizes, and what prizes turn into
        public int[]? m_payItemIdList, m_transformPayItemIdList;

        /// <summary>First line of the description, and the rest of it.</summary>
        public string m_title = "", m_desc2 = "";

        public bool isModel() => m_modelType >= 0;

        /// <param name="force">Also when it was done before.</param>
        public void analyze(bool force)
        {
            if (m_analyzed && !force)
            {
                return;
            }
            (m_modelType, m_payItemIdList, m_transformPayItemIdList) = (-1, null, null);
            ReadDescription();
            List<int> worn = [], transformed = [];
            foreach (string word in m_dataText.Split([' ', '\t', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
            {
                int colon = word.IndexOf(':');
                if (!int.TryParse(word.AsSpan(colon + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number))
                {
                    continue;
                }
                switch (word[..(colon + 1)])
                {
                    case "s:" or "model:":
                        m_modelType = number;
                        break;
                    case "face:":
                        m_faceNo = number;
                        break;
                    case "hair:":
                        m_hairType = number;
                        break;
                    case "hairColor:":
                        m_hairColor = number;
                        break;
                    case "i:":
                        worn.Add(number);
                        break;
                    case "t:":
                        transformed.Add(number);
                        break;
                }
            }
            m_payItemIdList = worn.Count > 0 ? [.. worn] : null;
            m_transformPayItemIdList = transformed.Count > 0 ? [.. transformed] : null;
            m_analyzed = true;
        }

        private void ReadDescription()
        {
            string[] lines = m_description.Split('\r', '\n');
            int count = lines[^1].Length == 0 ? lines.Length - 1 : lines.Length; // a break at the end begins no line
            m_title = lines[0];
            m_desc2 = string.Join('\n', lines.Take(count).Skip(1));
        }
    }
}
