/*
 * Shows a favor level as a number in a heart, whose sprite and animation follow the thresholds of
 * daCharaFavorLv. Initialize does it all in one call and can be called again when the level
 * changes.
 */
namespace Veylorn;

/// <summary>How fond a character is of the player: a heart with the level in it.</summary>
public sealed class FaverIcon : Component
{
    public static readonly Color FavorShadowCol = new(0.3f, 0, 0);

    /// <summary>All show the level. With several, those behind the first are its shadow.</summary>
    [Ui] Label[] _favor;
    [Ui] SceneObject _nullPlus;
    [Ui] ClipPlayer _favorHeartAnim;
    [Ui] Sprite _spriteHeart;

    public static FaverIcon? Create(SceneObject? nullObj) =>
        nullObj ? Resources.Instantiate<FaverIcon>("2D/Prefab/Common/Ver3/FavorIcon", nullObj) : null;

    public void Initialize(SceneObject? owner, int favorLv)
    {
        // The number stops at MAX_LEVEL; for a level beyond it, _nullPlus is switched on as well.
        foreach (var label in _favor)
            label.Text = StringUtil.IntToString(Math.Min(favorLv, daCharaFavorLv.MAX_LEVEL));
        _nullPlus.Active = favorLv > daCharaFavorLv.MAX_LEVEL;
        // The order matters for a level that passes both tests: it must get prt_gui_heart_05, so
        // that test comes first.
        _spriteHeart.SpriteName = daCharaFavorLv.IsAndOverHeartIconChangeLevel03(favorLv) ? "prt_gui_heart_05"
            : daCharaFavorLv.IsAndOverHeartIconChangeLevel02(favorLv) ? "prt_gui_heart_03"
            : "prt_gui_heart_02";
        _favorHeartAnim.Object.Active = daCharaFavorLv.IsAndOverHeartIconChangeLevel02(favorLv);
        if (_favorHeartAnim.Object.Active)
            _favorHeartAnim.Play();
        // A single label keeps the colours of its template. With two, only the first is coloured;
        // from three on, the second is coloured as shadow too.
        if (_favor.Length < 2)
            return;
        (_favor[0].GradientOn, _favor[0].Color, _favor[0].EffectColor) = (true, Color.White, FavorShadowCol);
        if (_favor.Length > 2)
            _favor[1].Color = _favor[1].EffectColor = FavorShadowCol;
    }
}
