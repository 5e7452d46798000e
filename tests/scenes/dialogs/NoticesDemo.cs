/*
 * Puts a notice, a buff slot with a tip and four toasts on one page, then feeds an AppFooter its
 * buttons as JSON, and at last checks that the toasts are gone. The steps lean on each other: the
 * check looks up the node named Toasts that the first step made, so that name and the order must
 * stay.
 */
using Kit;
using yxMobile;

namespace Scenes.Dialogs;

/// <summary>What the game says without being asked: a notice, tips and toasts.</summary>
public sealed class NoticesDemo : Demo
{
    public override void Build()
    {
        bool ja = Sample.Language == "ja";
        Step("open", () =>
        {
            Node page = Sample.Open().Add("Page");
            page.Panel(1);
            page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
            page.Notice("Notice", "glyph_bullhorn", ja ? "まもなくお休みします　4:00 〜 6:00" : "The servers rest soon: 4:00 to 6:00", 0, 325);
            page.Slot("Buff", -520, -100).Show("ITEM_ICON_22");
            page.Tip("Tip", ja ? "追い風" : "Tailwind", ja ? "走る速さが 20% 上がる。のこり 18 秒。" : "You run 20 % faster. 18 seconds left.").PointAt(-520, -62);
            Toasts toasts = page.Add("Toasts", 430, -330).Add<Toasts>();
            toasts.Say("ITEM_ICON_22", "...");
            toasts.Say("ITEM_ICON_22", ja ? "回復薬" : "Potion", "× 3");
            toasts.Say("glyph_arrow-up-bold", ja ? "レベルが上がった！" : "You reached a new level!", "Lv 25");
            toasts.Say("glyph_alert", ja ? "もちものが いっぱいです" : "Your bag is full");
        }, 0.8);
        Step("footer", () =>
        {
            var footer = new AppFooter();
            footer.recvMessage("""{"items":[{"sprite":"glyph_bullhorn","text":"News","badge":"new"},{"sprite":"glyph_cog","text":"Help","badge":"12"},{"sprite":"glyph_translate","text":"Web","badge":"event"}]}""");
            footer.setView(true);
            // The footer is made with new and put on no node here, so the step calls proceed
            // itself, 30 times, to move it on.
            for (int i = 0; i < 30; i++)
            {
                footer.proceed();
            }
        });
        Step("and gone", static () => { }, 3);
        Check("no toast is left", static () => Scene.Find("Toasts")!.Children.Count == 0);
    }
}
