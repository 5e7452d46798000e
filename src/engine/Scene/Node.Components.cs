namespace Engine;

/// <summary>Components, and searches in the tree. "Below" includes the node itself and goes depth first.</summary>
public sealed partial class Node
{
    private readonly List<Component> _components = [];

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Node = this;
        _components.Add(component);
        component.Refresh();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>By the name of the type, without its namespace.</summary>
    public Component? Get(string typeName)
    {
        foreach (Component component in _components)
        {
            if (component.GetType().Name == typeName)
            {
                return component;
            }
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public void Collect<T>(List<T> into) where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found)
            {
                into.Add(found);
            }
        }
    }

    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !_active)
        {
            return null;
        }
        T? found = Get<T>();
        for (int i = 0; i < _children.Count && found is null; i++)
        {
            found = _children[i].GetBelow<T>(inactiveToo);
        }
        return found;
    }

    public void CollectBelow<T>(List<T> into, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !_active)
        {
            return;
        }
        Collect(into);
        foreach (Node child in _children)
        {
            child.CollectBelow(into, inactiveToo);
        }
    }

    /// <summary>The nearest one, from this node upwards.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (Node? node = this; node is not null; node = node.Parent)
        {
            if (node.Get<T>() is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>A direct child by its name, or one further down by a path with slashes. Finds inactive ones too.</summary>
    public Node? Child(ReadOnlySpan<char> pathOrName)
    {
        int slash = pathOrName.IndexOf('/');
        ReadOnlySpan<char> first = slash < 0 ? pathOrName : pathOrName[..slash];
        foreach (Node child in _children)
        {
            if (first.SequenceEqual(child._name))
            {
                if (slash < 0)
                {
                    return child;
                }
                if (child.Child(pathOrName[(slash + 1)..]) is { } found)
                {
                    return found;
                }
            }
        }
        return null;
    }

    /// <summary>Depth first, this node included, inactive ones too.</summary>
    public Node? FindBelow(string name)
    {
        if (_name == name)
        {
            return this;
        }
        foreach (Node child in _children)
        {
            if (child.FindBelow(name) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    /// <summary>Calls an operation by its name on every component that has it, private ones too. Inactive nodes hear nothing.</summary>
    public void Tell(string operation, object? argument = null, bool mustExist = false)
    {
        bool heard = false;
        if (ActiveInScene)
        {
            for (int i = 0; i < _components.Count; i++)
            {
                heard |= Operations.Call(_components[i], operation, argument);
            }
        }
        if (mustExist && !heard)
        {
            Log.Error($"{this} has nobody who knows {operation}.");
        }
    }

    internal void Forget(Component component) => _components.Remove(component);
}
