/*
 * Carries out the item actions of a game master. Do checks the right to act, then either removes
 * an item from the character's own bag or passes the work to the character's ViewerBox, whose
 * items are separate from that bag.
 */
using System.Globalization;

namespace Server;

/// <summary>What game masters do with items: delete one of their own, and fill the item viewer.</summary>
public sealed class GmItemActions : IActionWithText
{
    private const int Delete = 220, AddItems = 45217, Clear = 45218, TellStock = 45219, AddGroup = 45220, AddNftItems = 45221;

    private const string Prefix = "action_param_string=";

    public int Group => 0x10010001;

    public void Do(Character me, int action, long number, long item, string text)
    {
        // Checked once before the switch, so new actions are covered as well.
        if (!me.IsGameMaster || me.Player is not { } player)
        {
            return;
        }

        ViewerBox box = me.State<ViewerBox>();
        switch (action)
        {
            case Delete:
                me.Bag.Remove(me.Bag.Find(item));
                me.Bag.Tell(player);
                break;
            case AddItems:
                // A line that is not a number becomes 0 and adds something only if a kind has the
                // id 0. An id given twice adds its item twice.
                box.Add(player, Lines(text).Select(static line => int.TryParse(line, CultureInfo.InvariantCulture, out int id) ? id : 0)
                    .SelectMany(static id => Catalogue.All.Where(kind => kind.Id == id)));
                break;
            case AddGroup:
                // For this action the number is a category, not an item.
                box.Add(player, Catalogue.All.Where(kind => (int)kind.Category == number));
                break;
            case AddNftItems:
                foreach (string id in Lines(text))
                {
                    // Every line is the id of one item, so each needs its own call, and the client
                    // gets the list anew after each. The kind is the first one managed by the
                    // world.
                    box.Add(player, [Catalogue.All.First(static kind => kind.IsWorldManaged)], id);
                }

                break;
            case Clear:
                box.Clear(player);
                break;
            case TellStock:
                box.TellStock(player);
                break;
        }
    }

    /// <summary>
    /// The prefix goes before unescaping: "action_param_string=12%0A34" gives "12" and "34".
    /// Trimming also removes a carriage return at the end of a line.
    /// </summary>
    private static string[] Lines(string text) => Uri.UnescapeDataString(text.StartsWith(Prefix, StringComparison.Ordinal) ? text[Prefix.Length..] : text)
        .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
