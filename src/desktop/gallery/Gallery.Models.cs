/*
 * Puts characters, creatures and weapons on show, along with a portrait, a film and a fade.
 * ShowModel makes an empty model that draws into a texture, and a Picture that displays it;
 * ShowPeople and ShowSides then ask for a character in each. The model is ready only later, so
 * turning and motions run as routines that wait for IsModelSet, and the still exhibits use
 * AllModelsStand as IsReady.
 */
using System.Collections;
using Veylorn.Engine;
using static Veylorn.eCharaMotionState;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// Used for both the render texture and the picture, so the image is shown without scaling.
    /// </summary>
    const int ModelSize = 360;

    static readonly Exhibit[] Models =
    [
        new("model-characters", root => ShowPeople(root, 7015, 1001, 1002, 1003, 1004)) { IsReady = static () => AllModelsStand },
        new("model-creatures", root => ShowPeople(root, 90001, 90003, 90004, 90005, 90006)) { IsReady = static () => AllModelsStand },
        new("model-bosses", root => ShowPeople(root, 90101, 90102, 90103, 90104, 90105)) { IsReady = static () => AllModelsStand },
        new("model-giants", root => ShowPeople(root, 90053, 90054, 90106, 90110, 90171)) { IsReady = static () => AllModelsStand },
        new("model-others", root => ShowPeople(root, 1010, 1013, 1020, 1022, 1036)) { IsReady = static () => AllModelsStand },
        new("model-sides", root => ShowSides(root, 7015, 1001, 1003, 1004, 1022)) { IsReady = static () => AllModelsStand },
        new("model-sides-others", root => ShowSides(root, 1002, 1005, 1007, 1010, 1020)) { IsReady = static () => AllModelsStand },
        new("model-turned", root =>
        {
            foreach (var model in ShowPeople(root, 7015, 1001, 1002, 1003, 1004))
                model.SetRotate(20, 1);
        }) { Moments = [12, 18, 60] },
        new("model-motions", root =>
        {
            // Handed out in the order of the people below, one each; Dequeue throws if there are
            // fewer motions than people.
            var motions = new Queue<eCharaMotionState>([MotionWait, MotionWalk, MotionAttack, MotionWin, MotionWin]);
            foreach (var model in ShowPeople(root, 1004, 1001, 7015, 1003, 1002))
                model.StartRoutine(Play(model, motions.Dequeue()));
        }) { Moments = [12, 16, 20, 24, 34] },
        new("model-weapons", root =>
        {
            // No character is created here: the five frames hold only weapon models 1 to 5.
            for (var i = 0; i < 5; i++)
                ShowModel(root, i).CreateWeaponModel(i + 1);
        }) { Moments = [40] },
        new("character", root =>
        {
            ListPictures();
            var character = Make<CommonCharacter>("Common/CommonCharacter", root);
            character.Initialize(root, "cha_2d_wholeLong_07017");
            character.BringIn(skipAnimation: false);
        }) { Moments = [6, 30] },
        new("film", root =>
        {
            // The panel is made and initialized first, as the player is then looked up in the
            // whole world rather than taken from the panel.
            Make<PanelMoviePlayer>("Common/Ver3/Panel_MoviePlayer", root).Initialize(root);
            // There is no server here to name the film.
            World.Find<MoviePlayer>()!.Load("OP_Movie.mp4");
        }) { Moments = [90, 200, 240, 330, 380, 440, 480, 570, 660, 760] },
        new("fade", root => Make<FadeObject>("FadeObject", root).FadeStart(false, 0.3f, Color.Clear, new(0, 0, 0, 0.6f))),
    ];

    /// <summary>
    /// Returns the models in the order of the ids given, but they may still be loading: whoever
    /// needs the body has to wait for IsModelSet. Five ids fill the row.
    /// </summary>
    static List<CharaModelWithRenderTexture> ShowPeople(SceneObject root, params int[] people)
    {
        // ToList makes the frames once. Left lazy, the loop and the caller would each get new
        // ones.
        var models = people.Select((_, i) => ShowModel(root, i)).ToList();
        for (var i = 0; i < people.Length; i++)
            models[i].CreateCharaModel(people[i], -1);
        return models;
    }

    /// <summary>As they stand on the field, and from behind.</summary>
    static void ShowSides(SceneObject root, params int[] people)
    {
        // The two turns are 180 degrees apart (115 - -65), so the lower row shows the backs of the
        // people above.
        foreach (var (y, turn) in new[] { (150, -65), (-150, 115) })
            for (var i = 0; i < people.Length; i++)
            {
                var model = ShowModel(root, i, y);
                model.CreateCharaModel(people[i], -1);
                model.StartRoutine(Turn(model, turn));
            }
    }

    /// <summary>
    /// Has to be run through StartRoutine; calling it alone does nothing. It looks again at each
    /// step until the model is set, then turns it once and ends.
    /// </summary>
    static IEnumerator Turn(CharaModelWithRenderTexture model, float degrees)
    {
        while (!model.IsModelSet)
            yield return null;
        model.Rotate(System.Numerics.Vector3.UnitY, degrees);
    }

    /// <summary>
    /// Columns 0 to 4 are centred: x is -368, -184, 0, 184, 368. They lie closer than the pictures
    /// are wide, so neighbours overlap at their edges.
    /// </summary>
    static CharaModelWithRenderTexture ShowModel(SceneObject root, int column, float y = 0)
    {
        var picture = new SceneObject($"Picture{column}", root) { LocalX = (column - 2) * 184, LocalY = y }.Add<Picture>();
        picture.SetSize(ModelSize, ModelSize);
        var model = Make<CharaModelWithRenderTexture>("Character/CharaModelWithRenderTexture", root);
        model.InitData(ModelSize, ModelSize);
        // Taken after InitData, which is given the size the texture should have.
        picture.Texture = model.GetRenderTexture();
        return model;
    }

    /// <summary>
    /// Waits like Turn, then goes to the motion with a fade of 0, so no blend from the earlier pose
    /// is seen.
    /// </summary>
    static IEnumerator Play(CharaModelWithRenderTexture model, eCharaMotionState motion)
    {
        while (!model.IsModelSet)
            yield return null;
        model.CrossFadeMotion(motion, 0);
    }
}
