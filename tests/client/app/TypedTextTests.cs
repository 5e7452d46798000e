using observer;
using util;
using wrap;
using Xunit;

namespace ClientTests;

public sealed class TypedTextTests : IDisposable
{
    private readonly GameBench _bench = new();

    public void Dispose() => _bench.Dispose();

    [Theory]
    [InlineData(false, 4, "abcd", "abcd")]
    [InlineData(false, 4, "abcde", null)]
    [InlineData(true, 10, "あいうえお", "あいうえお")]
    [InlineData(true, 10, "あいうえおか", null)]
    public void A_text_that_is_too_long_goes_back_to_the_player(bool byWidth, int most, string typed, string? result)
    {
        Asker asker = new(1, p => p.initParam(1, 7, most, byWidth, 0, 0, "", "", false, false));
        _bench.Texts.addObserver(asker);
        _bench.Frame();
        Assert.True(_bench.Main.isImeOn());
        _bench.Main.processIMEEvent(imeSystem.IME_TYPE_COMMITTED, typed);
        _bench.Frame();
        Assert.Equal(result is null ? [] : [$"True 1 7 {result}"], asker.Results);
        Assert.Equal(result is null, _bench.Main.isImeOn());
        Assert.Equal(result is null ? typed[..^1] : "", _bench.Main.imeGetText());
    }

    [Fact]
    public void One_after_the_other_gets_the_keyboard()
    {
        Asker first = new(1, static p => p.initParam(1, 0, 32, false, 0, 0, "", "", false, false));
        Asker second = new(2, static p => p.initParam(2, 0, 32, false, 0, 0, "", "", false, false));
        _bench.Texts.addObserver(first);
        _bench.Texts.addObserver(first);
        _bench.Texts.addObserver(second);
        _bench.Frame();
        _bench.Main.processIMEEvent(imeSystem.IME_TYPE_CANCELED, "x");
        _bench.Frame();
        _bench.Main.processIMEEvent(imeSystem.IME_TYPE_COMMITTED, "y");
        _bench.Frame();
        Assert.Equal(["False 1 0 x", "True 2 0 y"], first.Results);
    }

    /// <summary>Wants one text.</summary>
    private sealed class Asker(int id, Action<ImeParam> fill) : IInputTextObserver
    {
        private bool _wants = true;

        public List<string> Results { get; } = [];

        public bool checkInputText(ImeParam imeParam)
        {
            if (!_wants)
            {
                return false;
            }
            _wants = false;
            fill(imeParam);
            return imeParam.m_id == id;
        }

        public void resultInputText(bool result, int id, int param, string text) => Results.Add($"{result} {id} {param} {text}");
    }
}
