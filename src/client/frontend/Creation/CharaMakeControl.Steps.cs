/*
 * Builds the page of the current step from the owner's mode and values. ShowStep sets the title
 * and the Next button, adds the step's controls and returns the node where keys begin. Options and
 * Stepper are two ways to choose a value: both store it through Choose and then refresh their own
 * controls, so they need no new page. ShowName instead writes through SetName as the text changes.
 */
using static yxMobile.CCharaMakeWindow;

namespace yxMobile;

/// <summary>The steps.</summary>
public sealed partial class CharaMakeControl
{
    /// <summary>
    /// Rows go down from Top by one Step for each button, while RandomY lies one Step above
    /// ButtonY.
    /// </summary>
    private const int Inner = Width - 2 * Sizes.WindowInside, Top = Height / 2 - 120, Step = Sizes.Button + Sizes.BetweenButtons, LongestName = 8, RandomY = ButtonY + Step;
    private const int MES_INDEX_NEW = 1884, MES_INDEX_ENTER_NAME = 1883, MES_INDEX_PLAY = 3413, FirstDescription = 117;

    /// <returns>Where keys begin.</returns>
    private Node? ShowStep(Node page, CCharaMakeWindow owner)
    {
        m_next.Node.Active = owner.mode != Mode.Preset;
        m_next.SetText(owner.mode == Mode.Result ? Util.getGameMessage(MES_INDEX_PLAY) : Text("MAKE_NEXT"));
        // The key is made from the mode's name, so HairType reads MAKE_STEP_HAIRTYPE; a renamed
        // mode needs a renamed text.
        m_title.Text = owner.mode == Mode.Preset ? Util.getGameMessage(MES_INDEX_NEW) : Text($"MAKE_STEP_{owner.mode.ToString().ToUpperInvariant()}");
        switch (owner.mode)
        {
            case Mode.Preset:
                // -1 stands for a character of one's own; 0 and 1 below are the ready-made man and
                // woman.
                page.TextButton("Own", Text("MAKE_OWN"), ButtonKind.Yes, 0, Top - 14, Inner, () => owner.OnClickPreset(-1), "glyph_palette", 76);
                page.Paragraph("Or", Text("MAKE_READY"), TextStyle.Small, Tones.OnInk.Second, 0, Top - 106, Inner);
                page.TextButton("Man", Text("MAKE_MAN"), ButtonKind.Plain, 0, Top - 180, Inner, () => owner.OnClickPreset(0), "glyph_gender-male");
                page.TextButton("Woman", Text("MAKE_WOMAN"), ButtonKind.Plain, 0, Top - 180 - Step, Inner, () => owner.OnClickPreset(1), "glyph_gender-female");
                return page.Child("Own");
            case Mode.Sex:
                Options(page, owner, MCID_SEX, [(Text("MAKE_MAN"), "glyph_gender-male"), (Text("MAKE_WOMAN"), "glyph_gender-female")]);
                break;
            case Mode.Face:
                Stepper(page, owner, MCID_FACE, "MAKE_FACE", Top - 40);
                break;
            case Mode.HairType:
                Stepper(page, owner, MCID_HAIRTYPE, "MAKE_HAIR", Top - 40);
                Stepper(page, owner, MCID_HAIRCOLOR, "MAKE_COLOUR", Top - 164);
                break;
            case Mode.Class:
                ShowClasses(page, owner);
                return m_next.Node;
            case Mode.Name:
                return ShowName(page, owner);
            case Mode.Result:
                Label name = page.Text("Name", owner.inputName, TextStyle.Number, Tones.OnInk.Main, 0, Top - 40);
                // The name is the player's own text, so it is shown without codes being read from
                // it.
                name.UseCodes = false;
                name.Within(Inner);
                page.Text("Class", GameDataSet.getClassName(owner.getClassId(), true), TextStyle.Button, Tones.OnInk.Title, 0, Top - 90);
                break;
        }
        // Reached by the steps that break out of the switch; Preset, Class and Name return earlier
        // and so go without this button.
        page.TextButton("Random", Text("MAKE_RANDOM"), ButtonKind.Plain, 0, RandomY, Inner, owner.OnClickRandom, "glyph_auto-fix");
        return m_next.Node;
    }

    /// <summary>One button for each value; the chosen one is paper.</summary>
    private static void Options(Node page, CCharaMakeWindow owner, int slot, (string Text, string Icon)[] options, Action? changed = null)
    {
        var skins = new ButtonSkin[options.Length];
        for (int i = 0; i < options.Length; i++)
        {
            // Each handler needs its own copy: the loop's i is shared and would equal
            // options.Length by the time of a tap.
            int index = i;
            skins[i] = page.TextButton($"Option{i}", options[i].Text, owner.ValueOf(slot) == i ? ButtonKind.Paper : ButtonKind.Plain, 0, Top - i * Step, Inner, () =>
            {
                // The position in options is the stored value, so their order must be that of the
                // slot's values. Storing comes before changed runs, because Describe reads the
                // value back.
                owner.Choose(slot, index);
                for (int k = 0; k < skins.Length; k++)
                {
                    skins[k].Kind = k == index ? ButtonKind.Paper : ButtonKind.Plain;
                }
                changed?.Invoke();
            }, options[i].Icon).Node.Get<ButtonSkin>()!;
        }
    }

    /// <summary>Goes through the values in a round.</summary>
    private static void Stepper(Node page, CCharaMakeWindow owner, int slot, string label, float y)
    {
        int count = CountOf(slot);
        page.Text(label, Text(label), TextStyle.Strong, Tones.OnInk.Second, 0, y + 48);
        page.Well($"Well{slot}", 0, y, Inner - 2 * Step, Sizes.Button);
        Label value = page.Text($"Value{slot}", "", TextStyle.Title, Tones.OnInk.Main, 0, y);
        Show();
        page.IconButton($"Before{slot}", "glyph_chevron-left", ButtonKind.Plain, 28 - Inner / 2f, y, () => Go(-1), Sizes.Button);
        page.IconButton($"After{slot}", "glyph_chevron-right", ButtonKind.Plain, Inner / 2f - 28, y, () => Go(1), Sizes.Button);

        void Go(int step)
        {
            // Adding count keeps the sum from going negative, which % would pass on. With 5
            // values, 0 - 1 + 5 gives 4, the last; 4 + 1 + 5 gives 10 % 5, the first again.
            owner.Choose(slot, (owner.ValueOf(slot) + step + count) % count);
            Show();
        }

        void Show() => value.Text = $"{owner.ValueOf(slot) + 1} / {count}";
    }

    private static void ShowClasses(Node page, CCharaMakeWindow owner)
    {
        Label about = page.Paragraph("About", "", TextStyle.Small, Tones.OnInk.Main, 0, Top - 4 * Step + 20, Inner);
        Describe();
        (int Id, string Icon)[] jobs = [(GameDataSet.CLASS_FIGHTER, "CharaMakeMarkFighter"), (GameDataSet.CLASS_CLERIC, "CharaMakeMarkCleric"),
            (GameDataSet.CLASS_THIEF, "CharaMakeMarkThief"), (GameDataSet.CLASS_WIZARD, "CharaMakeMarkWizard")];
        Options(page, owner, MCID_CLASS, [.. jobs.Select(static j => (GameDataSet.getClassName(j.Id, true), ""))], Describe);
        for (int i = 0; i < jobs.Length; i++)
        {
            // The marks go onto the buttons that Options has just named by position, so this loop
            // has to follow it.
            page.Child($"Option{i}")!.Add("Mark", 34 - Inner / 2f, Sizes.ButtonLip).Sprite(jobs[i].Icon, 8).SetSize(36, 36);
        }

        // Class value 2 gives message 119.
        void Describe() => about.Text = FormatTextCodeToUICode.ConvertToUICode(Util.getGameMessage(FirstDescription + owner.ValueOf(MCID_CLASS)));
    }

    private static Node ShowName(Node page, CCharaMakeWindow owner)
    {
        page.Text("Ask", Util.getGameMessage(MES_INDEX_ENTER_NAME), TextStyle.Strong, Tones.OnInk.Second, 0, Top + 8);
        TextInput field = page.TextField("NameField", "", 0, Top - 40, Inner, LongestName);
        field.Set(owner.inputName, false);
        // Keeps the owner's name current with each change, so that submitting finds the text
        // already stored.
        field.OnChange.Add(() => owner.SetName(field.Value));
        field.OnSubmit.Add(owner.OnClickNext);
        page.TextButton("RandomName", Text("MAKE_RANDOM"), ButtonKind.Plain, 0, Top - 40 - Step, Inner, () =>
        {
            owner.OnClickRandomName();
            // The field does not follow the owner by itself, so the new name is copied into it.
            field.Set(owner.inputName, false);
        }, "glyph_auto-fix");
        field.IsSelected = RawInput.HasKeyboard && !RawInput.UsesPad; // who can type begins at once
        return field.Node;
    }
}
