using Scenes.Play;

namespace Scenes.Evening;

/// <summary>Some minutes of a random player. <c>Scenes --evening HOURS</c> plays on.</summary>
public sealed class LongEveningDemo : PlayDemo
{
    private const int Seed = 1, Minutes = 5;

    private LongEvening? _evening;

    /// <summary>The scenes of the windows look at them closely; here nobody knows what is open.</summary>
    protected override bool IsMeant(string fault) => true;

    protected override void Steps()
    {
        Act("plays", () =>
        {
            _evening = new(Play, Seed);
            _evening.Play(TimeSpan.FromMinutes(Minutes));
        });
        Check("nothing went wrong", () => _evening!.FaultCount == 0);
    }
}
