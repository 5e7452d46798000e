/*
 * Lists the extra values of an item after work at the forge, one line each. Init gets either the
 * bare values or, with those of before, the sorted result of ExtraValueChange.Compare, and
 * AddParameter turns each into a line. Closing the dialog calls the callback, which has to be set
 * by then, and destroys the window.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The extra values that an item has got, and after a refining how they differ from those of before.</summary>
public sealed class ReinforceAdditionalResultWindow : WindowView
{
    public const string Path = "Reinforce/ReinforceAdditionalResultWindow";

    private readonly Flow _list;
    private Action? m_resultEndCallback;

    private ReinforceAdditionalResultWindow(Node root) : base(root.Dialog("glyph_star-four-points", ButtonKind.Reward))
    {
        Window.Header.Text("Title", Texts.MES_INDEX_REINFORCE_ADD_EFFECT, TextStyle.Button, Tone.Title);
        _list = Window.Body.Column("Values", Sizes.Small).On(Ground.Well);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes).Cancels().OnClick.Add(OnClickYes);
    }

    /// <param name="before">Null after a reinforcement, which only adds.</param>
    public void Init(IReadOnlyList<CReinforceWindow.ReinforceExtPrm> extras, IReadOnlyList<ItemDataSet.DispEquipReinforceExtParam>? before)
    {
        // Lets Init be called again without doubling the lines.
        _list.Clear();
        // Without a comparison the difference is set equal to the value, which would read as new;
        // isCompared keeps that mark and the change column away.
        foreach (ExtraValueChange change in before is null
            ? extras.Select(static extra => new ExtraValueChange(extra.m_type, extra.m_value, extra.m_value))
            : ExtraValueChange.Compare(extras, before))
        {
            AddParameter(change, isCompared: before is not null);
        }
    }

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    public void OnClickYes()
    {
        // The callback runs before the window is destroyed.
        m_resultEndCallback?.Invoke();
        Scene.Destroy(Node);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceAdditionalResultWindow(root)));

    private void AddParameter(ExtraValueChange change, bool isCompared)
    {
        // A value of 5 with a difference of 5 is new; 5 with a difference of 2 has risen from 3. A
        // value of 0 with a difference of -4 is gone.
        bool isNew = isCompared && change.Difference >= 1 && change.Difference == change.Value, isGone = isCompared && change is { Value: 0, Difference: < 0 };
        Flow line = _list.Row(change.Type, Sizes.Small);
        line.Text("Name", ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(change.Type, excludeStatus: false),
            tone: isNew ? Tone.Good : isGone ? Tone.Bad : Tone.Main).Grow();
        // A value that is gone leaves this blank instead of showing "+0"; its loss stands in the
        // change beside it.
        line.Text("Value", change.Value == 0 ? "" : $"+{change.Value}", TextStyle.Strong with { Weight = 900 });
        if (isCompared && change.Difference != 0)
        {
            // The format writes the sign both ways: 2 becomes (+2) and -3 becomes (-3).
            line.Text("Change", isNew ? "(new)" : $"({change.Difference:+0;-0})", tone: change.Difference > 0 ? Tone.Good : Tone.Bad);
        }
    }
}
