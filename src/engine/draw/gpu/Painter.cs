/*
 * Draws a whole frame, camera by camera, those with a picture as target before those on the
 * screen. For each camera, Collect fills Seen and Between, which are then drawn in order: things
 * up to sort order 0, the panels with what belongs after them, and the remaining things. A camera
 * with passes draws into a scratch picture first, and RunPasses carries that through its materials
 * to the real target. The lists, _size and _blend are shared by all steps and hold only for the
 * camera or frame at hand, so nothing here may be called from a second thread or from within
 * itself.
 */
using System.Numerics;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>
/// Draws what the cameras see. The world is left-handed and the card's is not: <see cref="ToCard"/> is the one place
/// that knows it, together with which side of a triangle is its front.
/// </summary>
static class Painter
{
    // The depth runs from 0 to 1 in our projections and from -1 to 1 on the card.
    static readonly Matrix4x4 ToCard = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>
    /// The side that is left out, not the one that is shown.
    /// </summary>
    const int Front = 0, Back = 1;
    const int Zero = 0, One = 1, SourceAlpha = 0x302, LessSourceAlpha = 0x303, TargetColor = 0x306, Sum = 0x8006;

    static readonly List<Camera> Cameras = [];
    /// <summary>
    /// Age is the place in the list before sorting. List.Sort may swap equals, so without it things
    /// of the same rank could flicker.
    /// </summary>
    static readonly List<(Renderer Renderer, int Queue, float Far, int Age)> Seen = [];
    /// <summary>
    /// Renderers that are drawn right after a certain panel instead of by their sort order.
    /// </summary>
    static readonly List<Renderer> Between = [];
    static readonly UiBatch Full = new() { Count = 4, Version = 1 };

    /// <summary>
    /// Size in pixels of the area that the current camera draws to; set before anything is drawn,
    /// as the shaders and the still picture need it.
    /// </summary>
    static Vector2 _size;
    static int _frame;
    /// <summary>
    /// The blending set last, so that SetBlend can skip repeats. Null means unknown: Draw ends with
    /// a mode that is not noted here, so each frame starts anew.
    /// </summary>
    static Blend? _blend;

    /// <summary>Whether anything on the screen itself is ordered by depth. Most screens are flat, and what has passes comes from a picture.</summary>
    static bool _screenHasDepths;

    public static void Draw()
    {
        GpuThing.Sweep();
        GpuPace.BeginFrame();
        _frame++;
        _blend = null;
        Cameras.Clear();
        Cameras.AddRange(Camera.All);
        foreach (var camera in Camera.Asked)
            if (camera && !camera.IsLive)
                Cameras.Add(camera);
        // A request holds for one frame only.
        Camera.Asked.Clear();
        // Pictures first, since the screen may show them.
        Cameras.Sort(static (a, b) => a.Target is null != b.Target is null ? (a.Target is null ? 1 : -1) : a.Depth.CompareTo(b.Depth));
        // Must be known before the first Clear, which leaves the screen's depths alone without it.
        // Cameras with passes don't count, as their depths lie in a scratch picture.
        _screenHasDepths = Cameras.Exists(static camera => camera.Target is null && camera.Passes.Count == 0 && SeesThings(camera));
        Rlgl.EnableDepthTest();
        var (x, y) = Screen.Margin;
        // Left and Bottom add the margin again, so with a margin of 10 this area starts at 0 and
        // takes in the borders around the picture.
        Clear(null, new(-x, -y, Screen.Width + 2 * x + 1, Screen.Height + 2 * y + 1), Color.Black, true);
        foreach (var camera in Cameras)
            try
            {
                Draw(camera);
            }
            catch (Exception e)
            {
                // It would come again with every frame.
                Log.ErrorOnce($"Exception: {e.Message}\n{e.StackTrace}");
            }
        // Leaves the card in a plain state for whatever draws after this: no depth test, back
        // sides culled, usual blending.
        Bind(null);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(Back);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    static void Draw(Camera camera)
    {
        // Comes before Collect, so that changes made by those who listen still count in this
        // frame.
        camera.RaiseDrawing();
        // Passes need a picture of what the camera saw.
        var passes = camera.Passes.Count > 0;
        var target = passes ? Scratch.Take(camera.Size * camera.PassScale) : camera.Target;
        var size = SizeOf(target);
        // The viewport is in shares of the target: (0.5, 0, 0.5, 1) on 800 by 600 gives (400, 0,
        // 400, 600). With passes the whole scratch picture is filled, and the viewport is applied
        // by the last pass.
        var area = passes ? new Vector4(0, 0, size.X, size.Y) : camera.Viewport * new Vector4(size, size.X, size.Y);
        var toClip = camera.View * camera.Projection * ToCard;
        Collect(camera);
        _size = new(area.Z, area.W);
        // The scene behind the interface. With its passes it has a picture to itself; other pictures show little but what moves.
        var next = passes && camera is { Target: null, Clear: CameraClear.Color } ? LayStill(camera, toClip, target!) : 0;
        // With passes, a camera that keeps what others drew starts from a clear picture, so that
        // only its own things are laid over the target at the end. Without passes it clears the
        // depths alone.
        if (next == 0 && (passes || camera.Clear != CameraClear.Nothing))
            Clear(target, area, passes && camera.Clear != CameraClear.Color ? Color.Clear : camera.Background, passes || camera.Clear == CameraClear.Color);
        // Needed even after Clear: LayStill may have left another picture bound and another
        // viewport set.
        Bind(target);
        Rlgl.Viewport(Left(target, area.X), Bottom(target, area.Y), (int)area.Z, (int)area.W);
        // Seen is sorted by sort order first, so this stops at the first thing that belongs above
        // the interface. What the still picture shows is skipped.
        for (; next < Seen.Count && Seen[next].Renderer.SortOrder <= 0; next++)
            Draw(Seen[next].Renderer, camera, toClip);
        Rlgl.DisableDepthTest();
        // Depths alone order the interface: no z of a widget takes it out of sight.
        var flat = toClip with { M13 = 0, M23 = 0, M33 = 0, M43 = 0 };
        for (var i = 0; i < Ui.Panels.Count; i++)
            if (Ui.Panels[i] is { IsLive: true } panel && camera.Sees(panel.Object.Layer))
            {
                Draw(panel, flat);
                foreach (var renderer in Between)
                    if (renderer.After == panel)
                        Draw(renderer, camera, flat);
            }
        // Still without a depth test, so these cover the interface in their sorted order.
        for (; next < Seen.Count; next++)
            Draw(Seen[next].Renderer, camera, toClip);
        Rlgl.EnableDepthTest();
        if (passes)
            RunPasses(camera, target!);
    }

    /// <summary>Covers the target with the picture of what stands still, if that is worth one.</summary>
    /// <returns>How many of the seen things it shows; 0 leaves the target as it is.</returns>
    static int LayStill(Camera camera, in Matrix4x4 toClip, RenderTexture target)
    {
        var still = camera.Still ??= new();
        var isCurrent = still.IsCurrent(Seen, _frame, toClip, camera.Background, target);
        if (!isCurrent && !still.IsWorthPainting)
            return 0;
        // Arguments are worked out from left to right: Count is read after Renew, not before.
        if (!isCurrent)
            PaintStill(still.Renew(Seen, target), still.Count, camera, toClip);
        still.CopyTo(target);
        // A check for development. It has to run before the moving things are drawn, while the
        // target holds nothing but the still picture.
        if (isCurrent && Camera.ChecksStills)
        {
            var fresh = Scratch.Take(_size);
            PaintStill(fresh, still.Count, camera, toClip);
            if (!StillPicture.AreSame(target, fresh))
                Log.Error($"What stands still before \"{camera.Object.Name}\" looks otherwise than in the picture that was kept of it");
            Scratch.Give(fresh);
        }
        // The caller skips this many from the start of Seen, so the still things must be the first
        // ones there.
        return still.Count;
    }

    /// <summary>
    /// Relies on Seen and _size of the current camera, and leaves its own picture bound.
    /// </summary>
    static void PaintStill(RenderTexture picture, int count, Camera camera, in Matrix4x4 toClip)
    {
        Clear(picture, new(0, 0, _size.X, _size.Y), camera.Background, withColor: true);
        Bind(picture);
        Rlgl.Viewport(0, 0, (int)_size.X, (int)_size.Y);
        for (var i = 0; i < count; i++)
            Draw(Seen[i].Renderer, camera, toClip);
        StillPicture.Finish();
    }

    static void RunPasses(Camera camera, RenderTexture seen)
    {
        // Each pass reads one picture and writes another, and the one just read is free again.
        // Three passes need two scratch pictures: A to B, B to A, A to the target. After the last
        // pass, seen may be null for the screen, but is not read any more.
        for (var i = 0; i < camera.Passes.Count; i++)
        {
            var last = i == camera.Passes.Count - 1;
            var to = last ? camera.Target : Scratch.Take(camera.Size * camera.PassScale);
            // A camera that kept what others drew lays its own picture over it.
            Blit(seen, to, camera.Passes[i], last ? camera.Viewport : new(0, 0, 1, 1), isOver: last && camera.Clear != CameraClear.Color);
            Scratch.Give(seen);
            seen = to!;
        }
    }

    /// <summary>Draws one picture over a whole other one, or over the screen for null.</summary>
    static void Blit(Texture from, RenderTexture? to, Material material, Vector4 viewport, bool isOver)
    {
        Bind(to);
        var size = SizeOf(to);
        Rlgl.Viewport(Left(to, viewport.X * size.X), Bottom(to, viewport.Y * size.Y), (int)(viewport.Z * size.X), (int)(viewport.W * size.Y));
        Rlgl.DisableDepthTest();
        // The quad is filled at first use. Corner 2 has the uv (1, 1), so a zero there means that
        // it is still empty.
        if (Full.Vertices[2].Uv == default)
            for (var i = 0; i < 4; i++)
            {
                var corner = new Vector2(i / 2, i is 1 or 2 ? 1 : 0);
                Full.Vertices[i] = new(corner * 2 - Vector2.One, corner, uint.MaxValue);
            }
        // Without the effect there is still something to see.
        var shader = Shader.Find(material.Shader) ?? Shader.Interface;
        var program = Begin(shader);
        // Replaces the blending that Begin has just set, so it must come after it. When nothing is
        // to shine through from below, None overwrites the target, alpha included.
        SetBlend((isOver, shader.Blend) switch
        {
            (false, Blend.Opaque) => Blend.Opaque,
            (false, _) => Blend.None,
            (true, Blend.Opaque) => Blend.Over,
            (true, _) => Blend.Alpha,
        });
        // The corners already run from -1 to 1, so neither matrix has anything to do.
        program.Use(Matrix4x4.Identity, Matrix4x4.Identity, new(size, 0), null, default, from, material, repeats: false);
        GpuMesh.Of(Full).DrawQuads(1);
        Rlgl.EnableDepthTest();
    }

    static bool SeesThings(Camera camera)
    {
        // Only what is drawn with the depth test counts; things after a panel or above the
        // interface are drawn without it.
        foreach (var renderer in Renderer.All)
            if (!renderer.After && renderer.SortOrder <= 0 && camera.Sees(renderer.Object.Layer))
                return true;
        return false;
    }

    static void Collect(Camera camera)
    {
        Seen.Clear();
        Between.Clear();
        foreach (var renderer in Renderer.All)
            if (renderer.After && camera.Sees(renderer.Object.Layer))
                Between.Add(renderer);
            else if (camera.Sees(renderer.Object.Layer))
            {
                var queue = renderer.Material?.Queue ?? 0;
                // Solid things may come in any order; those that let light through come from the back.
                var far = queue < Material.FirstClearQueue ? 0 : Vector3.Dot(renderer.Object.Position - camera.Object.Position, camera.Object.Forward);
                // For clear things, far is the distance along the camera's view, not the straight
                // one. Of two at 5 and 12, the one at 12 is drawn first. Solid ones all have 0 and
                // keep the order of the list.
                Seen.Add((renderer, queue, far, Seen.Count));
            }
        Seen.Sort(static (a, b) =>
            a.Renderer.SortOrder != b.Renderer.SortOrder ? a.Renderer.SortOrder.CompareTo(b.Renderer.SortOrder)
            : a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue)
            : a.Far != b.Far ? b.Far.CompareTo(a.Far)
            : a.Age.CompareTo(b.Age));
    }

    static void Draw(Renderer renderer, Camera camera, in Matrix4x4 toClip)
    {
        if (renderer.Shape(camera, out var toWorld) is not { Positions.Length: > 0 } mesh)
            return;
        if (GpuMesh.Of(mesh) is not { } sent)
            return;
        var from = 0;
        // The step sits in the loop's head so that a skipped part moves the start along, too:
        // parts of 30 and 12 corners start at 0 and 30, whether or not the first is drawn.
        for (var part = 0; part < mesh.Parts.Length; from += mesh.Parts[part++].Length)
        {
            if (part >= renderer.Materials.Length || renderer.Materials[part] is not { } material || Shader.Find(material.Shader) is not { } shader)
                continue;
            // A mirrored object turns its triangles around, and so does a mirrored camera; both
            // together cancel out.
            var mirrored = toWorld.GetDeterminant() < 0 != camera.Mirrored;
            // Asks the thing's own shader, so it must come before the silhouette's shader takes
            // its place.
            if (camera.Silhouettes is not null && !shader.Outlined)
                continue;
            shader = camera.Silhouettes ?? shader;
            Begin(shader, mirrored).Use(toWorld, toClip, new(_size / 2, 0), null, default, null, material, repeats: true);
            sent.Draw(from, mesh.Parts[part].Length);
            if (!shader.Outlined || camera.IsRough)
                continue;
            // The same shape, a little swollen and seen from the inside.
            Rlgl.SetCullFace(mirrored ? Front : Back);
            // Not through Begin, which would set the culling back. Blending and depth writing stay
            // as they were for the shape.
            GpuProgram.Of(shader, GpuProgram.Form.Outline).Use(toWorld, toClip, new(_size / 2, 0), null, default, null, material, repeats: true);
            sent.Draw(from, mesh.Parts[part].Length);
        }
    }

    static void Draw(Panel panel, in Matrix4x4 toClip)
    {
        var form = panel.WorldClip is null ? GpuProgram.Form.Plain : GpuProgram.Form.Clipped;
        var fromPanel = panel.Object.ToWorld * toClip;
        foreach (var batch in panel.Batches)
        {
            if (batch.Count == 0)
                continue;
            // A batch without a material gets the usual shader, but one whose shader can't be
            // found is left out.
            var shader = batch.Material is null ? Shader.Widgets : Shader.Find(batch.Material.Shader);
            if (shader is null)
                continue;
            var sent = GpuMesh.Of(batch);
            // The 1 puts the corners of letters on whole pixels; other widgets may lie between
            // them.
            Begin(shader, form: form).Use(panel.Object.ToWorld, toClip, new(_size / 2, batch.Texture is { IsText: true } ? 1 : 0),
                panel.WorldClip, panel.WorldSoftness, batch.Texture, batch.Material, batch.Repeats, batch.FilterFor(fromPanel, _size));
            sent.DrawQuads(batch.Count / 4);
        }
    }

    static GpuProgram Begin(Shader shader, bool mirrored = false, GpuProgram.Form form = GpuProgram.Form.Plain)
    {
        if (shader.TwoSided)
            Rlgl.DisableBackfaceCulling();
        else
        {
            Rlgl.EnableBackfaceCulling();
            // The change of handedness turns triangles around, so what the card takes for the
            // front is our back, unless something is mirrored.
            Rlgl.SetCullFace(mirrored ? Back : Front);
        }
        if (shader.Solid)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        SetBlend(shader.Blend);
        return GpuProgram.Of(shader, form);
    }

    static void SetBlend(Blend blend)
    {
        if (_blend == blend)
            return;
        _blend = blend;
        if (blend == Blend.Opaque)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        Rlgl.EnableColorBlend();
        // Source and target factors for the colour alone: Over expects colours already multiplied
        // by alpha, while Add, None and the default multiply them here.
        var (source, target) = blend switch
        {
            Blend.Add => (SourceAlpha, One),
            Blend.Multiply => (TargetColor, Zero),
            Blend.None => (SourceAlpha, Zero),
            Blend.Over => (One, LessSourceAlpha),
            _ => (SourceAlpha, LessSourceAlpha),
        };
        // A glow makes a transparent picture more opaque, too, or nobody would see it there.
        Rlgl.SetBlendFactorsSeparate(source, target, One, blend == Blend.None ? Zero : LessSourceAlpha, Sum, Sum);
        // The factors are only stored until this call puts them to use, so the order matters.
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    /// <summary>
    /// In real pixels, so a picture of 100 by 50 with a fineness of 2 counts as 200 by 100.
    /// </summary>
    static Vector2 SizeOf(RenderTexture? target) =>
        target is null ? Screen.Size : new Vector2(target.Width, target.Height) * GpuTarget.Of(target).Fineness;

    /// <summary>
    /// The screen's picture lies inside the window with a margin; other targets start at 0.
    /// </summary>
    static int Left(RenderTexture? target, float x) => (int)x + (target is null ? Screen.Margin.X : 0);
    static int Bottom(RenderTexture? target, float y) => (int)y + (target is null ? Screen.Margin.Y : 0);

    static void Bind(RenderTexture? target)
    {
        if (target is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(GpuTarget.Of(target).Id);
    }

    static void Clear(RenderTexture? target, Vector4 area, Color color, bool withColor)
    {
        // Other targets have a depth buffer of their own, which is cleared each time.
        var withDepths = target is not null || _screenHasDepths;
        if (!withColor && !withDepths)
            return;
        Bind(target);
        // Clearing ignores the viewport but keeps to the scissor, so a camera with part of the
        // target spares the rest.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(Left(target, area.X), Bottom(target, area.Y), (int)area.Z, (int)area.W);
        // Clearing obeys the masks: what is masked, depths here or colours below, keeps its
        // content.
        if (withDepths)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        if (!withColor)
            Rlgl.ColorMask(false, false, false, false);
        // Multiplied by alpha like all pictures on the card: (1, 0.5, 0) at alpha 0.5 is stored as
        // (0.5, 0.25, 0). The screen itself stays opaque.
        var rgba = new Color(color.R * color.A, color.G * color.A, color.B * color.A, target is null ? 1 : color.A).Packed;
        Rlgl.ClearColor((byte)rgba, (byte)(rgba >> 8), (byte)(rgba >> 16), (byte)(rgba >> 24));
        Rlgl.ClearScreenBuffers();
        // Colours must be writable again for all that follows. The depth mask can stay, since
        // Begin sets it before each draw.
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Pictures that are needed for a moment within a frame.</summary>
    static class Scratch
    {
        static readonly List<RenderTexture> Free = [];

        public static RenderTexture Take(Vector2 size)
        {
            // Odd sizes grow by one: 801 becomes 802. The picture found may still hold old
            // content, so who takes it must clear or cover it.
            var (width, height) = ((int)size.X + ((int)size.X & 1), (int)size.Y + ((int)size.Y & 1));
            foreach (var free in Free)
                if (free.Width == width && free.Height == height)
                {
                    // Changing the list inside its own loop is fine only because the method
                    // returns at once.
                    Free.Remove(free);
                    return free;
                }
            // The window has another size now: the old ones won't be asked for again.
            if (Free.Count > 4)
                Free.Clear();
            return new(width, height) { IsScratch = true };
        }

        /// <summary>
        /// The next Take may hand it out again, so the giver must not draw to it or read it
        /// afterwards.
        /// </summary>
        public static void Give(RenderTexture texture) => Free.Add(texture);
    }
}
