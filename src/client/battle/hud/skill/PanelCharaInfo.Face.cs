/*
 * Fills in the face and helper tag of the selected unit and moves the face when a flick picks
 * another. ShowFace puts the new picture in place at once; setChangeAnimation then adds the old
 * one and sets the clock to zero, and AdvanceFlip runs that clock in real time. Keep that order,
 * because ShowFace also ends a flip under way.
 */
using System.Numerics;

namespace Veylorn;

// The unit's face, which turns over like a box when a flick chooses another, and the tag of a helper.
public sealed partial class PanelCharaInfo
{
    public enum eAnimDir { kDIR_NONE, kDIR_RIGHT, kDIR_LEFT, kDIR_UP, kDIR_DOWN }

    const float FlipSeconds = 0.2f;

    static readonly Color _colFriend = new(0.41f, 1, 0), _colGuest = new(0, 1, 0.75f), _colSpGuest = new(1, 0.5137255f, 0.38431373f);

    [Ui] Picture _charaIcon, _charaIconOld;
    [Ui] SceneObject _nullFriendInfo;
    [Ui] Label _helperTypeTxt;

    Vector3 _flipWay;
    /// <summary>
    /// Starts at the end, so that no flip runs until one is asked for.
    /// </summary>
    float _fChangeAnimPassTime = FlipSeconds;

    void ShowFace(CharaBehavior unit)
    {
        var param = unit._param;
        Hub._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Face, param.cid);
        _fChangeAnimPassTime = FlipSeconds;
        // The arms below are tried in turn: a master who is also a friend reads 師父.
        _nullFriendInfo.Active = param.isHelper && !param.isSpParty;
        (_helperTypeTxt.Text, _helperTypeTxt.Color) = param switch
        {
            { isMaster: true } => ("師父", Hud.Yellow),
            { isDisciple: true } => ("弟子", Hud.Yellow),
            { isSPHelper: true } => ("SP GUEST", _colSpGuest),
            { isFriend: true } => ("朋友", _colFriend),
            { isOwnHelper: true } => ("自己", Color.White),
            _ => ("GUEST", _colGuest),
        };
    }

    /// <param name="next">With none the face only gives a little.</param>
    public void setChangeAnimation(CharaBehavior now, CharaBehavior? next, eAnimDir dir)
    {
        _flipWay = dir switch
        {
            eAnimDir.kDIR_LEFT => -Vector3.UnitX,
            eAnimDir.kDIR_UP => Vector3.UnitY,
            eAnimDir.kDIR_DOWN => -Vector3.UnitY,
            _ => Vector3.UnitX,
        };
        (_charaIconOld.Texture, _fChangeAnimPassTime) = (next ? Hub._charaTexMgr.GetFaceTexture(now._param.cid) : null, 0);
    }

    void AdvanceFlip()
    {
        var share = Math.Min(1, (_fChangeAnimPassTime += Time.RealDelta) / FlipSeconds);
        _charaIconOld.Enabled = share < 1;
        Squeeze(_charaIconOld, 1 - share, _flipWay);
        // With no old picture the face only dips, to 0.8 along the flip's axis halfway, and is
        // back at 1 by the end.
        Squeeze(_charaIcon, _charaIconOld.Texture is null ? 1 - 0.2f * MathF.Sin(share * MathF.PI) : share, -_flipWay);

        // Half the lost width goes into the offset, which holds one edge still: a share of 0.5 and
        // a width of 100 give 25. Old and new lean opposite ways, so together they fill the frame.
        static void Squeeze(Picture face, float share, Vector3 towards) =>
            (face.Object.LocalScale, face.Object.LocalPosition) = (Vector3.One - Vector3.Abs(towards) * (1 - share), towards * (1 - share) * face.Width / 2);
    }

    /// <summary>A click on the face, as against a flick, offers the whole party to choose from.</summary>
    void OnTapFace()
    {
        if (!Hub._dragMarker._bPlayerFlicking && Hub._dragMarker.Enabled)
            Hub._panelBattleGUI.StartCharaSelectPanel(DragMarker.eFaceFlickCommand.kDown);
    }
}
