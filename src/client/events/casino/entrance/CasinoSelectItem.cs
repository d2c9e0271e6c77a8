/*
 * Draws one game's poster, which the list of games creates, fills through SetGame and marks
 * through SetCurrent. A tap calls the callback from Initialize, while OnFrame covers the poster
 * when the game's data says it is closed.
 */
namespace Veylorn;

/// <summary>A game's poster in the menu: large and bright while it is the current one, covered while the game is closed.</summary>
public sealed class CasinoSelectItem : Component
{
    [Ui] Picture _texture;
    [Ui] Collider _collider;
    [Ui] Tween _scaleTween, _colorTween;
    [Ui] SceneObject _notReady;

    Action? _callback;
    /// <summary>
    /// Server time of the last check; the open state is looked up again when that value changes,
    /// not on each frame.
    /// </summary>
    int _checkedAt;

    public CasinoGame GameType { get; private set; }

    public static CasinoSelectItem Create(SceneObject parent) => Resources.Instantiate<CasinoSelectItem>("2D/Prefab/CasinoRoulette/CasinoSelectItem", parent)!;

    public static string GetBundleTextureName(CasinoGame type) => type switch
    {
        CasinoGame.HighAndLow => "casino_high_low",
        CasinoGame.CasinoRace => "casino_prin_rece",
        _ => "casino_coming_soon",
    };

    public void Initialize(Action callback) => _callback = callback;
    public void SetActiveButton(bool on) => _collider.Enabled = on;

    public void SetGame(CasinoGame type)
    {
        GameType = type;
        _texture.LoadTextureFromBundle(CasinoUtil.Folder, GetBundleTextureName(type), Object);
        // The end of both tweens is the look of a poster that is not current. Starting there lets
        // SetCurrent(true) play them in reverse, towards large and bright.
        _scaleTween.Rest(atEnd: true);
        _colorTween.Rest(atEnd: true);
    }

    public void SetCurrent(bool on)
    {
        _scaleTween.Play(on ? TweenDirection.Reverse : TweenDirection.Forward);
        _colorTween.Play(_scaleTween.Direction);
        // Just the current poster takes taps, so its neighbours can't start a game.
        SetActiveButton(on);
    }

    protected override void OnFrame()
    {
        if (_checkedAt == DataManager.getServerTime())
            return;
        _checkedAt = DataManager.getServerTime();
        _notReady.Active = GameType switch
        {
            CasinoGame.HighAndLow => !DataManager.casino._CasinoHighAndLowData.IsOpen(),
            CasinoGame.CasinoRace => !DataManager.casino._CasinoRaceData.IsOpen(),
            _ => false,
        };
    }

    void OnTapIcon() => _callback?.Invoke();
}
