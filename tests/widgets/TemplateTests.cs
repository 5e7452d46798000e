/*
 * Checks that a Template registered under a path builds a separate copy for every Open, and that
 * the current language picks among forms with the same path. Template.Language is static, so
 * Dispose sets it back to the empty string that stands for the default form.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class TemplateTests : IDisposable
{
    private readonly Node _root = Page.Open();

    public void Dispose()
    {
        Template.Language = "";
        Scene.Clear();
    }

    [Fact]
    public void Each_copy_is_built_anew_and_the_sample_never_wakes()
    {
        int woken = 0;
        Template.Add("Test/Row", root => root.Add(new Waking { Woke = () => woken++ }));
        Template row = Template.Find("Test/Row")!;
        Assert.Equal("Row", row.Sample.Name);
        // Reading Sample has built the tree by now, yet Created has not run in it. The count of 2
        // further down therefore comes from the two opened copies alone.
        Assert.Equal(0, woken);
        Node first = row.Open(_root), second = row.Open(_root);
        Assert.Equal(("Row(Clone)", 2), (first.Name, woken));
        Assert.NotSame(first.Get<Waking>(), second.Get<Waking>());
        Assert.Null(Template.Find("Test/Unknown"));
    }

    [Fact]
    public void The_form_of_the_language_comes_first()
    {
        Template.Add("Test/Title", static root => root.Add("japanese"));
        Template.Add("Test/Title", static root => root.Add("english"), "en");
        Assert.NotNull(Template.Find("Test/Title")!.Sample.Child("japanese"));
        Template.Language = "en";
        Assert.NotNull(Template.Find("Test/Title")!.Sample.Child("english"));
        // No form was added for this language, so Find falls back to the one registered without a
        // language rather than giving null or keeping the English one.
        Template.Language = "zh-tw";
        Assert.NotNull(Template.Find("Test/Title")!.Sample.Child("japanese"));
    }

    /// <summary>
    /// Counts wakings from outside: Woke is set in the object initializer, before Add attaches the
    /// behaviour, so Created can call it.
    /// </summary>
    private sealed class Waking : Behaviour
    {
        public required Action Woke { get; init; }

        protected override void Created() => Woke();
    }
}
