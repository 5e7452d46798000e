namespace Kit;

/// <summary>A list takes the stick while the focus is in it, or in no list of its window.</summary>
public sealed class ListFocus : BaseFrameBehaviour
{
    public override bool CheckFocus()
    {
        if (Node.GetAbove<FocusScope>() is { IsTop: false } || DropList.Open is not null)
        {
            return false;
        }
        Node? focus = EventCamera.Hovered;
        return focus is null || focus.IsBelow(Node) || focus.GetAbove<ScrollView>() is null;
    }
}
