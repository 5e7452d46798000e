/*
 * Turns passing time into a place in a sorted list of sprite names and writes the name at that
 * place to the Sprite beside it. Frame moves the place on and Show does the rest, also at the
 * start and on Restart. Show collects the names again when another atlas is shown or the prefix
 * has changed.
 */
namespace Widgets;

/// <summary>Plays the sprites whose names begin with a prefix, in the order of their names, on the sprite of its node.</summary>
public sealed class Flipbook : Behaviour
{
    private readonly List<string> _names = [];
    private Sprite? _sprite;
    private Atlas? _of;
    /// <summary>
    /// Counted in pictures with a fraction, so that slow rates add up over several frames: 2.7
    /// shows the third name.
    /// </summary>
    private float _place;

    public string Prefix
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                // Makes the next Show collect the names again; the place is kept.
                _of = null;
            }
        }
    } = "";

    /// <summary>Pictures a second.</summary>
    public int Rate { get; set; } = 30;

    public bool Loop { get; set; } = true;

    /// <summary>False from the last picture on, unless it loops.</summary>
    public bool IsPlaying { get; set; } = true;

    public void Restart()
    {
        _place = 0;
        IsPlaying = true;
        Show();
    }

    protected override void Started() => Show();

    protected override void Frame()
    {
        if (!IsPlaying || Rate <= 0)
        {
            return;
        }
        _place += FrameTime.RealDelta * Rate;
        Show();
    }

    private void Show()
    {
        _sprite ??= Node.Get<Sprite>();
        Atlas? atlas = (_sprite?.Atlas ?? Atlas.Default)?.Shown;
        if (_sprite is null || atlas is null)
        {
            return;
        }
        if (_of != atlas)
        {
            _of = atlas;
            _names.Clear();
            // Ordinal order compares character by character, so "run10" comes before "run2" unless
            // the numbers are padded with zeros.
            _names.AddRange(atlas.Sprites.Select(static s => s.Name).Where(n => n.StartsWith(Prefix, StringComparison.Ordinal)).Order(StringComparer.Ordinal));
        }
        if (_names.Count == 0)
        {
            return;
        }
        if (_place >= _names.Count)
        {
            // With 10 names, 10.5 goes on at 0.5 when looping, which keeps the fraction; otherwise
            // it stays at 9, the last picture. This also brings the place back into range when a
            // new list is shorter.
            _place = Loop ? _place % _names.Count : _names.Count - 1;
            IsPlaying = Loop;
        }
        _sprite.SpriteName = _names[(int)_place];
    }
}
