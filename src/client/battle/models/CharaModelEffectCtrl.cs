namespace Veylorn;

/// <summary>The nodes of a model that its clips hide and show.</summary>
public sealed class CharaModelEffectCtrl
{
    readonly List<(SceneObject Node, bool isResetAnima)> _effectList = [];

    /// <summary>The model's top.</summary>
    public SceneObject? parentNode;

    public void SetParentNode(SceneObject? node) => parentNode = node;
    public void Clear() => parentNode = null;

    /// <param name="isResetAnima">It comes back with the next motion.</param>
    public void HideEffect(string name, bool isResetAnima)
    {
        if (parentNode?.Children.Select(child => child.Find(name)).FirstOrDefault(static found => found is not null) is not { } node)
            return;
        node.Active = false;
        _effectList.Add((node, isResetAnima));
    }

    public void DispEffect(string name) => Show(hidden => hidden.Node.Name == name);
    public void ReestHide_OnChangeAnim() => Show(static hidden => hidden.isResetAnima);

    void Show(Predicate<(SceneObject Node, bool isResetAnima)> which)
    {
        foreach (var hidden in _effectList)
            if (which(hidden))
                hidden.Node.Active = true;
        _effectList.RemoveAll(which);
    }
}
