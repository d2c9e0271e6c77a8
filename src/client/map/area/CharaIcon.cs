/*
 * Draws the party on the area map and switches its look between a walking figure, a ship animation
 * and a figure loaded from a bundle. SetCharacter changes the look when the type differs, then
 * turns, places and animates the icon. Both kinds of figure go through ShowFigure, the bundle's
 * one later, from a callback.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The party on an area's map: on foot, on a ship, or as an event's own figure. The map moves it.</summary>
public sealed class CharaIcon : Component
{
    public enum CharaType { Hero, Ship, AssetBundle, Max }

    const string BundleSheet = "AtlasMapChara";
    const int MostFrames = 16;

    [Ui] SpriteStrip _spriteChara;
    [Ui] ClipPlayer _shipAnim;

    /// <summary>
    /// Max is no look of its own, so the first real type counts as a change.
    /// </summary>
    CharaType _curType = CharaType.Max;
    SpriteAtlas? _atlasChara;

    /// <summary>
    /// ShowFigure overwrites the strip's atlas, so the hero's sheet is kept for switching back.
    /// </summary>
    protected override void OnCreate() => _atlasChara = _spriteChara.Atlas;

    public Vector3 GetLocalPosition() => Object.LocalPosition;

    public void SetCharacter(CharaType type, Vector3 position)
    {
        if (type != _curType)
        {
            // The figure stays hidden until ShowFigure has its frames, so the old one isn't seen
            // while a bundle loads.
            _curType = type;
            (_shipAnim.Object.Active, _spriteChara.Object.Active) = (type == CharaType.Ship, false);
            if (type == CharaType.AssetBundle)
                RequestAssetBundle();
            else if (type != CharaType.Ship)
                ShowFigure(_atlasChara, "Main_MapArea_Chara");
        }
        // The direction comes from the old position, so this must precede the move. An equal X
        // faces left.
        SetCharaDirection(position.X > Object.LocalX ? 1 : -1);
        Object.LocalPosition = position;
        AnimateCharacter();
    }

    /// <summary>The figures are drawn facing left.</summary>
    public void SetCharaDirection(int direction) => Object.LocalScale = new(direction >= 1 ? -1 : 1, 1, 1);

    public void AnimateCharacter()
    {
        _spriteChara.IsPlaying = true;
        if (_curType == CharaType.Ship && !_shipAnim.IsPlaying())
            _shipAnim.Play();
    }

    public void RequestAssetBundle() =>
        AssetBundleManager.Get().LoadRequest(typeof(SpriteAtlas), "Bundle/MapChara", BundleSheet, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            // By now the icon may be destroyed or have changed its type.
            if (this && _curType == CharaType.AssetBundle)
                ShowFigure(asset.assetObject as SpriteAtlas, "MapCharaWalk");
        });

    void ShowFigure(SpriteAtlas? sheet, string prefix)
    {
        _spriteChara.Atlas = sheet;
        // Frames count from 01 and end at the first missing name; without a sheet the list is
        // empty.
        _spriteChara.Frames = [.. Enumerable.Range(1, MostFrames).Select(frame => $"{prefix}{frame:D2}").TakeWhile(name => sheet?.Has(name) == true)];
        _spriteChara.Object.Active = true;
    }
}
