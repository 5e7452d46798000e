/*
 * Plays a scripted session against one window of five text inputs, driving it only through
 * injected mouse, key and text input, and reads the results back from Value. The order of the
 * steps matters: typed text goes to whichever field was clicked last, and each check builds on
 * what earlier steps left there. The Note method builds the tall field that holds several lines.
 */
using Kit;

namespace Scenes.Widgets;

/// <summary>Text fields as a player uses them: typing, an input method, marking, long texts, several lines.</summary>
public sealed class FieldsDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        page.Add<FocusRing>();
        Node window = page.Add("Window", -10, 20);
        window.InkPanel(760, 560);
        // The last argument is the limit on characters: the check after the long text expects
        // exactly 40 of them in this second field.
        TextInput name = window.TextField("Name", "なまえ Name", -170, 200, 340, 20), city = window.TextField("City", "ひとこと Comment", 200, 200, 320, 40);
        TextInput secret = window.TextField("Secret", "あいことば Password", -170, 120, 340, 16);
        secret.Password = true;
        TextInput amount = window.TextField("Amount", "いくつ Amount", 200, 120, 320, 6);
        amount.Keyboard = KeyboardKind.Number;
        // Returns the character to keep, or '\0' to drop it. Wide digits lie outside this range,
        // so the later check on 12345 relies on them being made plain before they get here.
        amount.Accept = static (_, _, c) => c is >= '0' and <= '9' ? c : '\0';
        TextInput note = Note(window);
        int submitted = 0;
        city.OnSubmit.Add(() => submitted++);

        Step("empty", static () => { });
        Step("a click brings the caret", () => Hand.Click(Hand.On(name.Node)), 0.2);
        Step("typed", static () => Hand.Type("リネア"), 0.2);
        Check("it is there", () => name.Value == "リネア" && name.PlaceHolder is { Enabled: false });
        // Five kana, and 5 is the place after the last. In the next step 旅人 begins at 1 and is 2
        // long.
        Step("composing", static () => RawInput.InjectComposing("とたびびと", 5), 0.2);
        Step("choosing a candidate", static () => RawInput.InjectComposing("と旅人", 1, 2), 0.2);
        Check("not yet part of the text", () => name.Value == "リネア");
        // The composition is emptied before the finished text goes in, so the word is there once
        // and not both as draft and as text.
        Step("taken", static () =>
        {
            RawInput.InjectComposing("");
            RawInput.InjectText("と旅人");
        }, 0.2);
        Check("now it is", () => name.Value == "リネアと旅人");
        Step("marked by keys", static () => RawInput.InjectPress(KeyCode.Left, KeyModifiers.Shift | KeyModifiers.Control), 0.2);
        Step("a long text", () =>
        {
            Hand.Click(Hand.On(city.Node));
            // 56 characters go in against the limit of 40, so the end must be cut off.
            Hand.Type("いっしょに冒険する仲間をさがしています! Looking for friends, every evening.");
        }, 0.2);
        Check("the limit holds", () => city.Value.Length == 40);
        Step("back to its start", static () => RawInput.InjectPress(KeyCode.Home), 0.2);
        Step("marked by the mouse", () => Hand.Drag(Hand.On(city.Node, -60), Hand.On(city.Node, 70)), 0.2);
        Step("return submits", static () => RawInput.InjectPress(KeyCode.Return));
        // Return has to submit a single time and still leave this field selected.
        Check("once", () => submitted == 1 && city.IsSelected);
        Step("a password", () =>
        {
            Hand.Click(Hand.On(secret.Node));
            Hand.Type("opensesame");
        }, 0.2);
        Step("wide digits become plain ones", () =>
        {
            Hand.Click(Hand.On(amount.Node));
            Hand.Type("１２３個x45");
        }, 0.2);
        Check("only digits", () => amount.Value == "12345");
        Step("several lines", () =>
        {
            Hand.Click(Hand.On(note.Node, 0, 40));
            Hand.Type("夕方から遊べます。");
            RawInput.InjectPress(KeyCode.Return);
            Hand.Type("We wrap long lines by themselves, and the text scrolls when it has no more room: 長い文も折り返します。");
            RawInput.InjectPress(KeyCode.Return);
            Hand.Type("よろしく!");
        }, 0.2);
        Step("marked over lines", static () =>
        {
            RawInput.InjectPress(KeyCode.Up, KeyModifiers.Shift);
            RawInput.InjectPress(KeyCode.Up, KeyModifiers.Shift);
        }, 0.2);
        Step("escape leaves", static () => RawInput.InjectPress(KeyCode.Escape));
        Check("nobody has the keys", static () => !EventCamera.InputSelected);
    }

    private static TextInput Note(Node window)
    {
        TextInput note = window.TextField("Note", "じこしょうかい About me", 10, -80, 700, 500);
        // TextField takes a width but no height, so the taller box is set afterwards.
        note.Node.Get<Widget>()!.SetSize(700, 130);
        Label label = note.Label!;
        label.Pivot = Pivot.TopLeft;
        label.MaxLines = 0;
        // Half of 662 and of 108, because the pivot is the upper left corner. In a box of 700 by
        // 130 that leaves 19 at the sides and 11 above and below. The placeholder gets the same
        // place, or the hint and the typed text would start at different points.
        label.Node.LocalPosition = new(-331, 54, 0);
        label.SetSize(662, 108);
        note.PlaceHolder!.Pivot = Pivot.TopLeft;
        note.PlaceHolder.Node.LocalPosition = new(-331, 54, 0);
        return note;
    }
}
