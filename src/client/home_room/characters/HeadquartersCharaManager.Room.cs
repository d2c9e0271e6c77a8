/*
 * Loads and removes the model of the room, and controls its moving parts and the effect laid over
 * the view. CreateRoom picks a template, has HeadquartersTemplateLoad clone it, hands its base
 * data and base object to Room, and only then has the furniture created. CheckFloorAndWallLeft
 * collects the bird and the scrolling textures, which the stop and speed methods act on later.
 * DestroyRoom undoes all this and clears the same fields.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

// The room's own model, what moves in it, and how it is seen.
public sealed partial class HeadquartersCharaManager
{
    const string BirdName = "HQ_Item_Bird_Pigeon";

    [Ui] HeadquartersPE _postEffect;
    [Ui] SceneObject _nullRoomRoot;

    SceneObject? _goRoom, _roomBird;
    InteriorGimmickBase[]? _roomGimmickList;
    AssetBundleManager.AssetInfo? _baseRoomInfo;
    readonly List<UVAnimation3> _roomUVAnims = [];

    /// <summary>The season's model, else the usual one; without both there is no room and no furniture.</summary>
    public IEnumerator CreateRoom(int roomNo)
    {
        Room.Clear();
        string[] names = [DataManager.headQuartersPrefab.GetHeadQuartersTemplateName(roomNo), daHeadQuartersTemplate.GetDefaultHeadQuartersTemplateName(roomNo)];
        // The names are tried in order; one that is empty or not on the server is passed over.
        // With neither, the routine ends with Room already cleared.
        if (Array.Find(names, static name => name.Length > 0 && DataManager.file.isServerFileExists(RoomFolder, name)) is not { } name)
            yield break;
        yield return Room.RequestAllInterior(roomNo);
        yield return HeadquartersTemplateLoad(RoomFolder, name);
        // The load leaves no model behind when the bundle has no asset info, and everything below
        // needs one.
        if (!_goRoom)
            yield break;

        Room.SetRoomBaseData(_goRoom.Get<HeadquartersBaseData>());
        var baseObject = _goRoom.Add<HeadquartersBaseObject>();
        Room.SetRoomBaseObject(baseObject);
        _roomGimmickList = InteriorGimmickManager.Instance!.SearchGimmickHeadquartersBase(baseObject);
        if (baseObject.HaveLoadData)
            yield return baseObject.ExecRequestBundleLoad();
        yield return Room.CreateAllInterior(roomNo);
        // The search below only adds to the list, so entries of an earlier room must go first.
        _roomUVAnims.Clear();
        CheckFloorAndWallLeft(_goRoom);
        Room.PostRoomLoad();
    }

    public void DestroyRoom()
    {
        Room.AllDeleteInteriorRoom(true);
        ReleaseRoomAsset();
        Room.Clear();
        if (_goRoom)
        {
            // Comes before the room object is destroyed and before the list is set to null, as it
            // needs the gimmicks that were found in that room.
            InteriorGimmickManager.Instance!.DestroySearchGimmickObject(_roomGimmickList);
            _goRoom.Destroy();
        }
        (_goRoom, _roomBird, _roomGimmickList) = (null, null, null);
        _roomUVAnims.Clear();
    }

    public void StopRoomUVAnimation() => _roomUVAnims.ForEach(static scroll => scroll.Enabled = false);
    public void MoveRoomUVAnimation() => _roomUVAnims.ForEach(static scroll => scroll.Enabled = true);

    public void SetRoomBirdSpeed(float speed)
    {
        // Without a bird, or without a player on it, the empty list makes the loop do nothing. A
        // speed of 0 pauses the particles; anything above plays them.
        foreach (var state in _roomBird?.Get<ClipPlayer>()?.States ?? [])
            state.Speed = speed;
        foreach (var particles in _roomBird?.GetAllBelow<ParticleSystem>() ?? [])
            if (speed > 0)
                particles.Play(withChildren: false);
            else
                particles.Pause(withChildren: false);
    }

    public void SetBlur() => _postEffect.SetPEType(HeadquartersPE.Type.Blur);
    public void SetBlurMultiColor() => _postEffect.SetPEType(HeadquartersPE.Type.Blur_MultiColor);
    public void SetMultiColor() => _postEffect.SetPEType(HeadquartersPE.Type.MultiColor);
    public void PostEffectOff() => _postEffect.SetPEType(HeadquartersPE.Type.None);

    IEnumerator HeadquartersTemplateLoad(string path, string filename)
    {
        ReleaseRoomAsset();
        var model = new AssetWait<SceneObject>(path, filename);
        yield return model;
        _baseRoomInfo = AssetBundleManager.Get().GetAssetInfo(typeof(SceneObject), filename, "Bundle/" + path);
        if (_baseRoomInfo is null)
            yield break;
        _goRoom = model.Asset!.Clone(_nullRoomRoot);
        // Pairs with the release in ReleaseRoomAsset, which needs the same info; that is why it is
        // kept in a field.
        Room.AddInteriorCacheData(_baseRoomInfo);
        yield return null;
    }

    void ReleaseRoomAsset()
    {
        if (_baseRoomInfo is not null)
            Room.ReleaseInteriorCacheData(_baseRoomInfo);
        // Set to null so that a second call releases nothing twice.
        _baseRoomInfo = null;
    }

    /// <summary>Finds what must stand still behind a window.</summary>
    void CheckFloorAndWallLeft(SceneObject at)
    {
        // Goes through the whole tree below the given object, but does not test that object
        // itself. If several names match the bird, the last one found is kept.
        foreach (var child in at.Children)
        {
            if (child.Name.Contains(BirdName))
                _roomBird = child;
            if (child.Get<UVAnimation3>() is { } scroll)
                _roomUVAnims.Add(scroll);
            CheckFloorAndWallLeft(child);
        }
    }
}
