namespace Veylorn;

/// <summary>The banner on the map that shows who is back from a search.</summary>
public sealed class PanelSearchEndEffect : Component
{
    const float Pitch = 85;

    [Ui] Picture[] _icons;
    [Ui] ClipPlayer _animation;

    /// <param name="funcName">The message that <paramref name="seqObj"/> gets at the end.</param>
    public void Initialize(SceneObject seqObj, string funcName) => StartRoutine(Announce(seqObj, funcName));

    IEnumerator Announce(SceneObject owner, string message)
    {
        SearchMaterialList[] finished = [.. (SearchUtil.Store.explorer_list ?? []).OfType<SearchMaterialList>().Where(static search => SearchUtil.Remaining(search) == 0)];
        foreach (var (i, search) in finished.Index())
        {
            (_icons[i].Object.Active, _icons[i].Object.LocalX) = (true, (i - (finished.Length - 1) / 2f) * Pitch);
            _icons[i].ShowCharaIcon(SearchUtil.Player.GetCardIDByIndex(search.card_idx));
        }
        _animation.Restart("Home_SearchInfo_01");
        yield return Wait.For(() => finished.Length == 0 || !_animation.IsPlaying());
        owner.Send(message);
        Object.Destroy();
    }
}
