/*
 * Opens the character screen over the destiny shop and closes it again, each time behind a fade.
 * The CharaInfo screen is created on the first showing and afterwards only hidden, so later
 * showings reuse it.
 */
namespace Veylorn;

/// <summary>Shows a character on offer as the player would get it.</summary>
public sealed class DestinyShopCharaInfo : Component
{
    CharaInfo? _screen;
    Action<bool>? _shown;

    public bool IsWindowOpen { get; private set; }

    /// <param name="shown">Hears, behind the fade, that the screen has come or gone.</param>
    public void ShowCharaInfo(int cid, Action<bool> shown, int[]? skillid)
    {
        // Skills given by the caller replace the card's own; null or an empty array leaves them as
        // they are.
        var card = new CardInfo(cid, CardType.Chara);
        if (skillid is { Length: > 0 })
            card.skillid = skillid;
        (_shown, IsWindowOpen) = (shown, true);
        Fade(() =>
        {
            if (!_screen)
            {
                _screen = CharaInfo.Create(Object)!;
                _screen.Initialize(Object.GetAbove<UiRoot>()!.Object.GetBelow<Camera>()!, Object, CharaInfo.SideMenuType.DestinyShop);
            }
            _screen.Object.Active = true;
            shown(true);
            _screen.Show(card);
        });
    }

    /// <summary>
    /// The change has to be finished when it returns, because the transition is ended right after
    /// it.
    /// </summary>
    static void Fade(Action change) => SequenceManager.StartTransition(TransitionType.Fade, () =>
    {
        change();
        SequenceManager.FinishTransition();
    });

    void OnClickExit() => Fade(() =>
    {
        _screen!.Hide(true);
        // IsWindowOpen turns true before the opening fade but false only here, so it covers both
        // fades.
        _screen.Object.Active = IsWindowOpen = false;
        _shown?.Invoke(false);
    });

    void OnClickMap() => Object.GetAbove<ShopScene>()?.OnTouchBackButton();
}
