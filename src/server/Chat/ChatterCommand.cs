/*
 * Queues numbered channel lines by made-up players in SmallTalk, which speaks each one when the
 * world's time reaches it.
 */
namespace Server;

/// <summary>A busy channel, to try scrolling back and what many lines cost.</summary>
public sealed class ChatterCommand : IChatCommand
{
    private const int LinesPerSecond = 20, MostLines = 2000;

    public string Usage => "!chatter N";

    public Words Help => new("N 行のチャットが毎秒20行とどく", "N lines arrive, 20 a second", "每秒收到20行，共N行");

    public bool Run(Character me, string argument)
    {
        if (!int.TryParse(argument, out int lines) || lines is < 1 or > MostLines)
        {
            return false;
        }
        LocalWorld world = me.Zone.World;
        Being[] speakers = [.. SmallTalk.Around(me)];
        SmallTalk talk = world.Feature<SmallTalk>();
        // Lines still waiting count against the limit: with 1990 waiting, a request for 50 adds
        // 10.
        foreach (int n in Enumerable.Range(1, Math.Clamp(MostLines - talk.Waiting, 0, lines)))
        {
            var said = new Saying(ChatKind.Channel, new($"ひつじが {n} ひき", $"Sheep number {n}", $"第{n}隻羊"));
            talk.After((double)n / LinesPerSecond, world, () => Speech.Say(speakers[n % speakers.Length], said));
        }
        return true;
    }
}
