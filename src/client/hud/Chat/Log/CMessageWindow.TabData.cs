/*
 * Sorts the lines of one tab into children by a text key, and remembers which child is current. A
 * caller gets the key from makeKey, getCreateChild makes the child when it is new, and the other
 * methods find it again through getChild. Whatever has no child of its own lands in m_child2, so a
 * lookup always gives a usable MessageChild.
 */
namespace yxMobile;

public sealed partial class CMessageWindow
{
    /// <summary>The lines of one message type.</summary>
    public sealed class TabData(int id, bool useKeys)
    {
        private const int NoPartner = -1;

        /// <summary>
        /// Keeps the order in which children were made; getKeyDataList and changeNextChildKey
        /// follow it.
        /// </summary>
        private readonly OrderedDictionary<string, (MessageChild Lines, KeyData About)> m_children = [];

        /// <summary>Takes the lines that have no key.</summary>
        private readonly MessageChild m_child2 = new();

        private string? m_currentChildKey;

        public int m_id { get; } = id;

        public bool m_useKeys { get; } = useKeys;

        public string? makeKey(int tellCharacterId, string guildId)
        {
            if (!m_useKeys)
            {
                return null;
            }
            // The partner goes before the guild: (42, "g7") gives "42", (0, "g7") gives "g7", (-1,
            // "") gives null. (0, "") still gives "0", the key that changeChannelCurrentId(0)
            // selects.
            return tellCharacterId is not (0 or NoPartner) ? KeyOf(tellCharacterId)
                : guildId.Length > 0 ? guildId
                : tellCharacterId == NoPartner ? null : KeyOf(0);
        }

        /// <returns>The default child for a key that has none.</returns>
        public MessageChild getChild(string? key) => key is not null && m_children.TryGetValue(key, out var child) ? child.Lines : m_child2;

        public MessageChild getCreateChild(string? key, string name, string param1, string param2)
        {
            // A child that exists keeps its first name and parameters; the new ones are ignored.
            // An empty key is never added, so it leads to m_child2 as null does.
            if (!string.IsNullOrEmpty(key) && !containsChildKey(key))
            {
                m_children.Add(key, (new(), new(key, name, param1, param2)));
            }
            return getChild(key);
        }

        public MessageChild getCurrentChild() => getChild(m_currentChildKey);

        public string? getCurrentChildKey() => m_currentChildKey;

        /// <summary>
        /// The key is not checked. Until its child is made, getCurrentChild gives m_child2 and the
        /// name is empty.
        /// </summary>
        public void setCurrentChildKey(string? key) => m_currentChildKey = key;

        public bool containsChildKey(string key) => m_children.ContainsKey(key);

        public string getChildName(string? key) => About(key)?.m_name ?? "";

        [Spare]
        public string getChildParam1(string? key) => About(key)?.m_param1 ?? "";

        [Spare]
        public string getChildParam2(string? key) => About(key)?.m_param2 ?? "";

        public string getCurrentChildName() => getChildName(m_currentChildKey);

        [Spare]
        public string getCurrentChildParam1() => getChildParam1(m_currentChildKey);

        [Spare]
        public string getCurrentChildParam2() => getChildParam2(m_currentChildKey);

        public int getMessageNum(string? key) => getChild(key).m_list.Count;

        public int getUnreadMessageNum(string? key) => getChild(key).getUnreadCount();

        public void setRead(string? key) => getChild(key).setRead();

        /// <summary>Of all children with a key.</summary>
        public int CountUnread()
        {
            int count = 0;
            for (int i = 0; i < m_children.Count; i++)
            {
                count += m_children.GetAt(i).Value.Lines.getUnreadCount();
            }
            return count;
        }

        /// <summary>
        /// A new list, so changing it leaves the tab alone.
        /// </summary>
        public List<KeyData>? getKeyDataList() => m_useKeys && m_children.Count > 0 ? [.. m_children.Values.Select(static child => child.About)] : null;

        [Spare]
        public void changeNextChildKey()
        {
            if (m_children.Count > 0)
            {
                // A current key without a child gives -1 too, so the step starts at the first.
                // With three children, index 2 goes on to 3 % 3 = 0.
                int current = m_currentChildKey is null ? -1 : m_children.IndexOf(m_currentChildKey);
                m_currentChildKey = m_children.GetAt((current + 1) % m_children.Count).Key;
            }
        }

        public void clearMessage()
        {
            // This child lives as long as the tab and is emptied; the keyed ones are dropped
            // whole.
            m_child2.clearMessage();
            m_children.Clear();
            m_currentChildKey = null;
        }

        private KeyData? About(string? key) => key is not null && m_children.TryGetValue(key, out var child) ? child.About : null;
    }
}
