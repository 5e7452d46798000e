namespace Engine;

/// <summary>Copies of whole trees.</summary>
public sealed partial class Node
{
    /// <summary>
    /// Copies this tree with its components. References inside the tree stay inside the copy; assets are shared.
    /// Without a parent the copy becomes a root of the scene.
    /// </summary>
    public Node Copy(Node? parent = null)
    {
        Node copy = CopyAsleep();
        if (parent is null)
        {
            copy.EnterScene();
        }
        else
        {
            copy.SetParent(parent);
        }
        return copy;
    }

    /// <summary>As <see cref="Copy"/>, but the copy stays outside the scene.</summary>
    public Node CopyAsleep()
    {
        var copies = new Dictionary<EngineObject, EngineObject>();
        Node copy = CopyTree(copies);
        var copier = new Copier(copies);
        copy._name += "(Clone)";
        foreach (EngineObject made in copies.Values)
        {
            if (made is Component component)
            {
                copier.KeepInside(component);
                component.Copied();
            }
        }
        return copy;
    }

    private Node CopyTree(Dictionary<EngineObject, EngineObject> copies)
    {
        var copy = new Node(_name, false)
        {
            _tag = _tag,
            _layer = _layer,
            _active = _active,
            _position = _position,
            _rotation = _rotation,
            _scale = _scale,
            _worldIsOld = true,
        };
        copies.Add(this, copy);
        foreach (Component component in _components)
        {
            Component other = component.CloneFor(copy);
            copy._components.Add(other);
            copies.Add(component, other);
        }
        foreach (Node child in _children)
        {
            Node below = child.CopyTree(copies);
            below.Parent = copy;
            copy._children.Add(below);
        }
        return copy;
    }
}
