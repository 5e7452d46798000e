using System.Globalization;

namespace Server;

/// <summary>"run gift ITEM GIVEN OTHERWISE": gives an item, once for each character, if the bag has room.</summary>
public sealed class GiftScript : ITalkScript
{
    public string Name => "gift";

    public string? Run(Character me, string[] words)
    {
        (ItemKind item, string given, string otherwise) = (Catalogue.Find(int.Parse(words[0], CultureInfo.InvariantCulture)), words[1], words[2]);
        HashSet<string> received = me.State<Gifts>().Received;
        return !received.Contains(given) && me.Belongings.Grant(Goods.Of(item)) && received.Add(given) ? given : otherwise;
    }

    private sealed class Gifts
    {
        /// <summary>By the talk that goes with each.</summary>
        public HashSet<string> Received { get; } = [];
    }
}
