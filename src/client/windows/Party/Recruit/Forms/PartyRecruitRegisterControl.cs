/*
 * Builds the form for starting or changing a recruitment around one record, value, which the
 * shared RecruitFields and the text fields here write to directly. Each frame lets RecruitFields
 * catch up with late server data and enables the button only while there is a target. A press asks
 * for confirmation; a yes raises Confirmed and then remembers the settings for the next form.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The form in which a player begins a recruitment or changes it.</summary>
public sealed class PartyRecruitRegisterControl : WindowView
{
    public const string Path = "Party/PartyRecruitRegisterWindow", EditPath = "Party/PartyRecruitEditWindow";

    /// <summary>In full-width letters; two plain ones count as one.</summary>
    private const int m_commentCharLimit = 16, m_nameCharLimit = 10, m_passwordCharLimit = 10;

    private static readonly WindowSize s_size = new(820, 0);

    private readonly RecruitFields _fields;
    private readonly Button m_btnRegister;
    private readonly Mode m_mode;
    private readonly Sprite m_keyMark;
    private readonly Node m_popupRoot;

    private PartyRecruitRegisterControl(Node root, Mode mode)
        : base(root.Window(mode == Mode.REGISTER
            ? Texts.MES_INDEX_PT_RECRUIT_WINDOW_TITLE_REGISTER : Texts.MES_INDEX_PT_RECRUIT_WINDOW_TITLE_EDIT, s_size, "sign_calls"))
    {
        m_mode = mode;
        // The record has to be complete before any field is made, because the fields take their
        // first contents from it. Remembered settings are laid over the fresh record in both
        // modes.
        value = Game.m_partyRecruitManager.createEditRecruitInfo();
        if (Game.m_partyRecruitManager.m_myEditRecruitInfo is { } remembered)
        {
            value.copyEditFrom(remembered);
        }
        // A recruitment needs a definite kind, so "any" is not offered, and the player's own level
        // is passed so that the range cannot exclude it.
        _fields = new(Window.Body, value, offersAny: false, Game.m_myStatus.GetLevel());
        Window.Body.Line();
        Field("Comment", Texts.RECRUIT_COMMENT, Texts.MES_INDEX_PT_RECRUIT_COMMENT_PLACE_HOLDER, value.m_comment, m_commentCharLimit,
            text => value.m_comment = text);
        Flow password = Field("Password", Texts.RECRUIT_PASSWORD, Texts.MES_INDEX_PT_RECRUIT_PASSWORD_PLACE_HOLDER, value.m_password, m_passwordCharLimit,
            SetPassword);
        m_keyMark = password.Glyph("Key", "glyph_lock", Tone.Title);
        // Field does not report its first text, so this call sets the lock mark for a remembered
        // password. It must follow the creation of the mark.
        SetPassword(value.m_password);
        Field("Name", Texts.RECRUIT_NAME, Texts.MES_INDEX_PT_RECRUIT_NAME_PLACE_HOLDER, value.m_recruitName, m_nameCharLimit,
            text => value.m_recruitName = text);
        m_btnRegister = Window.Footer.Button("Register",
            mode == Mode.REGISTER ? Texts.MES_INDEX_PT_RECRUIT_REGISTER_BTN_LABEL : Texts.MES_INDEX_PT_RECRUIT_EDIT_BTN_LABEL, ButtonKind.Yes);
        m_btnRegister.OnClick.Add(OnRegister);
        m_popupRoot = DepthStep.Layer(root, "Popups", 2);
        if (mode == Mode.EDIT)
        {
            GuardType();
        }
        Window.OnClose.Add(() => Scene.Destroy(root));
    }

    /// <summary>The player has confirmed the settings. The form stays, so that they can be mended.</summary>
    public event Action<RecruitDetailInfo>? Confirmed;

    public enum Mode
    {
        REGISTER, EDIT
    }

    /// <summary>The settings as they are being edited.</summary>
    public RecruitDetailInfo value { get; }

    /// <summary>Once the player can press something.</summary>
    private static PartyRecruitManager Recruits => Game.m_partyRecruitManager;

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(Path, static root => root.Add(new PartyRecruitRegisterControl(root, Mode.REGISTER)));
        Template.Add(EditPath, static root => root.Add(new PartyRecruitRegisterControl(root, Mode.EDIT)));
    }

    protected override void Frame()
    {
        _fields.Proceed();
        m_btnRegister.IsEnabled = _fields.HasTarget;
    }

    /// <summary>
    /// The parameter text lives on in the handlers as the last accepted text, which is what a
    /// cancel brings back.
    /// </summary>
    private Flow Field(string name, string caption, string hint, string text, int limit, Action<string> take)
    {
        Flow line = RecruitFields.Line(Window.Body, name, caption);
        // The field admits twice the limit because plain letters count half. With a limit of 16,
        // 32 plain letters fit, while 20 full-width ones are cut to 16 on submit.
        TextInput input = line.TextField($"{name}Field", hint, 2 * limit);
        input.Set(text, notify: false);
        // Leaving the field takes the text too, so it is not lost when the player goes on without
        // submitting.
        input.SubmitOnLeave = true;
        input.OnSubmit.Add(() =>
        {
            string kept = Utilzq3d.countZenkaku(input.Value) > limit ? Utilzq3d.cutStringZenkakuLength(input.Value, limit) : input.Value;
            input.Set(kept, notify: false);
            take(kept);
            text = kept;
            input.IsSelected = false;
        });
        input.OnCancel.Add(() => input.Set(text, notify: false));
        return line;
    }

    private void SetPassword(string password)
    {
        value.m_password = password;
        m_keyMark.SetShown(password.Length > 0);
    }

    private void OnRegister()
    {
        bool isNew = m_mode == Mode.REGISTER;
        string message = isNew ? Texts.MES_INDEX_PT_RECRUIT_CONFIRM_REGISTER_MESSAGE : Texts.MES_INDEX_PT_RECRUIT_CONFIRM_EDIT_MESSAGE;
        // Only an edit can change the kind of a running recruitment; the manager compares, and the
        // question then gets a second line about warping.
        if (!isNew && Recruits.checkChangedRecruitType(value))
        {
            message += "\n" + Texts.MES_INDEX_PT_RECRUIT_CONFIRM_EDIT_WARP_MESSAGE;
        }
        // Only yes leads on to Confirm. No and cancel just close the question and leave the form
        // and its record as they are.
        PartyDialogs.Ask(m_popupRoot, message, isNew
            ? Texts.RECRUIT_START : Texts.RECRUIT_CHANGE, isNew ? Texts.RECRUIT_CANCEL : Texts.RECRUIT_DETAIL_CANCEL, Confirm);
    }

    private void Confirm()
    {
        // Handlers receive the record that the fields go on writing to, not a copy. The settings
        // are remembered after they have run.
        Confirmed?.Invoke(value);
        (Recruits.m_myEditRecruitInfo ??= Recruits.createEditRecruitInfo()).copyEditFrom(value);
    }

    /// <summary>Members have joined for this kind of recruitment: the player is told so before choosing another.</summary>
    private void GuardType()
    {
        // The button stands in for the type list and shows the kind at opening. One press removes
        // it for good and uncovers the list. RecruitFields never changes whether the type list is
        // shown, so a later refill does not uncover it.
        Button guard = _fields.TypeLine.Button("ChangeType", PartyRecruitManager.getTypeLabel(value.m_recruitType), height: Sizes.Field).Grow();
        _fields.m_pplistType.SetShown(false);
        guard.OnClick.Add(() =>
        {
            guard.SetShown(false);
            _fields.m_pplistType.SetShown(true);
            PartyDialogs.Tell(m_popupRoot, Texts.MES_INDEX_PT_RECRUIT_EDIT_TOUCH_CHANGE_TYPE, Texts.RECRUIT_OK);
        });
    }
}
