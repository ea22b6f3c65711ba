using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Draws what cameras see. There is one for each window, and it lives on the window's thread.</summary>
internal sealed class SceneRenderer : IDisposable
{
    private const int GrainSlot = 10, SheetSlot = 11, DepthSlot = 12, ShadowSlot = 13, FirstSlot = 14, SecondSlot = 15;

    private readonly Dictionary<(string Name, int Level), GpuProgram> programs = [];
    private readonly List<SceneTargets> targets = [];
    private readonly GpuMeshes meshes = new();
    private readonly GpuQuads quads = new();
    private readonly QuadPainter painter;
    private readonly Lights lights = new();
    private readonly Picture sheet;
    private readonly uint grain, nothing;
    private readonly Vector4[] jointRows = new Vector4[SkinnedRenderer.MostJoints * 3], lampRows = new Vector4[Lights.Most * 2];
    private ShadowPass? shadows;
    private int shadowLevel = -1;
    private long frame;
    private float exposure;
    private Vector3 lampsBefore;

    public SceneRenderer()
    {
        painter = new(quads, lights);
        var grainPixels = Task.Run(GrainTexture.Make);
        sheet = ParticleSheet.Make();
        grain = GrainTexture.Load(grainPixels.Result);
        nothing = Rlgl.LoadVertexArray();
    }

    /// <summary>The pictures that the card holds; the interface draws them too.</summary>
    public GpuPictures Pictures { get; } = new();

    /// <summary>Ends a frame: what was not used for long is given back.</summary>
    public void Turn()
    {
        frame++;
        meshes.Turn();
        for (var i = targets.Count - 1; i >= 0; i--)
            if (frame - targets[i].LastUse > 120)
            {
                targets[i].Dispose();
                targets.RemoveAt(i);
            }
    }

    /// <summary>Draws what one camera sees, to the screen or into its picture.</summary>
    /// <param name="stage">What there is to see.</param>
    /// <param name="camera">The eye.</param>
    /// <param name="part">How far the moment lies between the last two ticks.</param>
    /// <param name="now">The moment in seconds.</param>
    /// <param name="level">The graphics level.</param>
    public void Draw(Stage stage, Camera camera, float part, double now, int level)
    {
        var size = camera.Target is { } picture ? new Vector2(picture.Width, picture.Height) : stage.ScreenSize;
        var view = new View(stage, camera, part, now, level);
        var set = TargetsFor((int)size.X, (int)size.Y, level);
        lights.Gather(stage, view.Eye, camera.Far, camera.Layers, now);
        var brightness = BrightnessBefore(view);
        exposure = view.Mood.Exposure * (camera.Mood == null ? camera.Pupil.Open(brightness, now) : 1);

        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        if (level >= 2)
            DrawShadows(view);
        DrawThings(view, set);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        if (level >= 2)
            DrawAir(view, set);
        DrawQuads(view, set);
        Rlgl.DisableDepthTest();
        Finish(view, set, size);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values)
            program.Dispose();
        foreach (var set in targets)
            set.Dispose();
        shadows?.Dispose();
        meshes.Dispose();
        quads.Dispose();
        Pictures.Dispose();
        Rlgl.UnloadTexture(grain);
        Rlgl.UnloadVertexArray(nothing);
    }

    private void DrawShadows(in View view)
    {
        if (shadowLevel != view.Level)
        {
            shadows?.Dispose();
            (shadows, shadowLevel) = (new(view.Level), view.Level);
        }
        shadows!.Begin(view.Eye, view.Ahead, view.Mood.KeyFrom);
        Rlgl.DisableBackfaceCulling();
        var program = Use("shadow.room", view.Level);
        program.Set("toClip", shadows.ToMap);
        foreach (var cell in view.Stage.Batches.Cells)
            if ((cell.Layers & view.Camera.Layers) != 0 && shadows.Touches(cell.Middle, cell.Reach.Length()))
                foreach (var (mesh, casting) in cell.Melt(view.Level))
                    if (casting > 0)
                        mesh.Draw(casting);
        foreach (var isBody in (ReadOnlySpan<bool>)[false, true])
        {
            program = Use(isBody ? "shadow.body" : "shadow.thing", view.Level);
            program.Set("toClip", shadows.ToMap);
            foreach (var renderer in view.Stage.Renderers)
            {
                if (renderer is not { CastsShadow: true, Mesh: { } mesh } || renderer is SkinnedRenderer != isBody || renderer.Opacity < 0.5f || !view.Sees(renderer))
                    continue;
                var pose = renderer.Pose.At(view.Part);
                if (!shadows.Touches(Vector3.Transform((mesh.Bounds.Low + mesh.Bounds.High) / 2, pose), renderer.Radius))
                    continue;
                program.Set("toWorld", pose);
                SendJoints(program, renderer, view.Part);
                meshes.Get(Detail.Pick(mesh, Math.Max(1, view.Level - 1), Vector3.Distance(pose.Translation, view.Eye))).Draw();
            }
        }
    }

    private void DrawThings(in View view, SceneTargets set)
    {
        const int front = 0;
        var air = view.Background;
        set.Scene.Use();
        Rlgl.ClearColor(Byte(air.X), Byte(air.Y), Byte(air.Z), Byte(air.W));
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(front);

        var program = Use("world.room", view.Level);
        Light(program, view);
        program.Set("tint", Vector4.One);
        program.Set("glow", 1f);
        program.Set("emission", Vector3.Zero);
        foreach (var cell in view.Stage.Batches.FromNear(view.Eye))
        {
            if ((cell.Layers & view.Camera.Layers) == 0)
                continue;
            var melted = cell.Melt(view.Level);
            if (!view.Frustum.Touches(cell.Middle, cell.Reach.Length()))
                continue;
            SendLamps(program, cell.Middle, cell.Reach, view.Level switch { 0 => 5, 1 => 6, 2 => 8, _ => Lights.Most });
            foreach (var (mesh, _) in melted)
                mesh.Draw();
        }

        foreach (var isBody in (ReadOnlySpan<bool>)[false, true])
        {
            program = Use(isBody ? "world.body" : "world.thing", view.Level);
            Light(program, view);
            foreach (var renderer in view.Stage.Renderers)
                if (renderer is SkinnedRenderer == isBody && renderer is { Mesh: not null, Opacity: > 0.02f } && view.Sees(renderer))
                    DrawThing(program, renderer, view);
        }
        Rlgl.SetCullFace(1);
    }

    private void DrawThing(GpuProgram program, Renderer renderer, in View view)
    {
        var mesh = renderer.Mesh!;
        var pose = renderer.Pose.At(view.Part);
        var middle = Vector3.Transform((mesh.Bounds.Low + mesh.Bounds.High) / 2, pose);
        if (!view.Frustum.Touches(middle, renderer.Radius * 1.2f))
            return;
        program.Set("toWorld", pose);
        program.Set("tint", new Vector4(renderer.Tint.ToLight(), renderer.Opacity));
        program.Set("emission", renderer.Emission.ToLight() * (2 * renderer.Emission.A));
        program.Set("glow", renderer.Glow);
        var hasRim = renderer.Rim.R + renderer.Rim.G + renderer.Rim.B > 0;
        var swell = renderer.Pulse > 0 ? 0.55f + 0.45f * MathF.Sin((float)(view.Now * renderer.Pulse % 1000) * MathF.Tau) : 1;
        program.Set("rim", hasRim ? new Vector4(renderer.Rim.ToLight() * (3 * swell * renderer.Rim.A), renderer.RimWidth)
            : renderer is SkinnedRenderer ? new Vector4(view.Mood.Rim.ToLight() * 2.2f, -0.7f) : new Vector4(0, 0, 0, 0.5f));
        SendLamps(program, middle, Vector3.Zero, view.Level switch { 0 => 2, 1 => 3, 2 => 5, _ => 8 });
        SendJoints(program, renderer, view.Part);
        meshes.Get(Detail.Pick(mesh, view.Level, Vector3.Distance(middle, view.Eye))).Draw();
    }

    private void DrawAir(in View view, SceneTargets set)
    {
        var slopes = view.Frustum.Slopes;
        var lens = new Vector4(view.Camera.Near, view.Camera.Far, slopes.X, slopes.Y);
        if (set.Corners is { } corners)
        {
            corners.Use();
            var program = Use("corners", view.Level);
            program.SetTexture("depths", DepthSlot, set.Scene.Depth);
            program.Set("lens", lens);
            program.Set("step_", new Vector2(1f / corners.Width, 1f / corners.Height));
            Cover();

            set.Mirrored!.Use();
            program = Use("mirror", view.Level);
            program.SetTexture("scene", FirstSlot, set.Scene.Colour);
            program.SetTexture("depths", DepthSlot, set.Scene.Depth);
            program.SetTexture("polish", SecondSlot, set.Scene.More);
            program.Set("lens", lens);
            SetEye(program, view);
            Cover();
        }

        set.Air!.Use();
        var airProgram = Use("air", view.Level);
        Light(airProgram, view);
        airProgram.SetTexture("depths", DepthSlot, set.Scene.Depth);
        airProgram.Set("lens", lens);
        SetEye(airProgram, view);
        SendLamps(airProgram, view.Eye + view.Ahead * 7, new(6), Lights.Most);
        Cover();

        set.Through!.Use();
        var compose = Use("compose", view.Level);
        compose.SetTexture("scene", FirstSlot, set.Scene.Colour);
        compose.SetTexture("airLight", SecondSlot, set.Air.Colour);
        if (set.Corners is { } dark)
        {
            compose.SetTexture("corners", SheetSlot, dark.Colour);
            compose.SetTexture("mirrored", DepthSlot, set.Mirrored!.Colour);
            compose.Set("step_", new Vector2(1f / dark.Width, 1f / dark.Height));
        }
        Cover();
    }

    private static void SetEye(GpuProgram program, in View view)
    {
        program.Set("across", view.Right);
        program.Set("upward", view.Up);
        program.Set("ahead", view.Ahead);
    }

    private void DrawQuads(in View view, SceneTargets set)
    {
        painter.Collect(view.Stage, view.Camera, view.Pose, view.Mood, view.Part, view.Now, isSimple: view.Level < 2);
        // Another way to blend lets go of the program in use, so it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var program = Use("quads", view.Level);
        Light(program, view);
        program.Set("toClip", view.Frustum.ToClip);
        if (view.Level >= 2)
        {
            Rlgl.DisableDepthTest();
            program.SetTexture("depths", DepthSlot, set.Scene.Depth);
            program.Set("lens", new Vector4(view.Camera.Near, view.Camera.Far, 1f / set.Scene.Width, 1f / set.Scene.Height));
        }
        Rlgl.EnableColorBlend();
        program.SetTexture("sheet", SheetSlot, Pictures.Get(sheet));
        quads.Draw();
        foreach (var board in view.Stage.Boards)
            if (board.Picture is { IsReady: true } picture && (view.Camera.Layers & 1u << board.Owner.Layer) != 0)
            {
                painter.Add(board, picture, view.Part);
                program.SetTexture("sheet", SheetSlot, Pictures.Get(picture));
                quads.Draw();
            }
        Rlgl.DisableColorBlend();
    }

    private void Finish(in View view, SceneTargets set, Vector2 size)
    {
        var isPicture = view.Camera.Target != null;
        GpuTarget? onto = isPicture ? new((int)size.X, (int)size.Y, Pictures.Get(view.Camera.Target!)) : null;
        if (view.Level == 0)
        {
            Onto();
            var enlarge = Use("enlarge", 0);
            enlarge.SetTexture("scene", FirstSlot, set.Scene.Colour);
            enlarge.Set("size", new Vector2(set.Scene.Width, set.Scene.Height));
            enlarge.Set("isFlipped", isPicture ? 1f : 0);
            Cover();
            onto?.Dispose();
            return;
        }

        var scene = (set.Through ?? set.Scene).Colour;
        var source = (Texture: scene, set.Scene.Width, set.Scene.Height);
        var shrink = Use("shrink", 1);
        for (var i = 0; i < set.Blooms.Count; i++)
        {
            set.Blooms[i].Use();
            shrink.SetTexture("source", FirstSlot, source.Texture);
            shrink.Set("step_", new Vector2(1f / source.Width, 1f / source.Height));
            shrink.Set("threshold", i == 0 ? 0.9f : 0);
            Cover();
            source = (set.Blooms[i].Colour, set.Blooms[i].Width, set.Blooms[i].Height);
        }
        Rlgl.SetBlendMode(BlendMode.Additive);
        var spread = Use("spread", 1);
        Rlgl.EnableColorBlend();
        for (var i = set.Blooms.Count - 1; i > 0; i--)
        {
            set.Blooms[i - 1].Use();
            spread.SetTexture("source", FirstSlot, set.Blooms[i].Colour);
            spread.Set("step_", new Vector2(1f / set.Blooms[i].Width, 1f / set.Blooms[i].Height));
            spread.Set("strength", 1f);
            Cover();
        }
        Rlgl.DisableColorBlend();

        set.Finished!.Use();
        var finish = Use("finish", 1);
        finish.SetTexture("scene", FirstSlot, scene);
        finish.SetTexture("bloom", SecondSlot, set.Blooms[0].Colour);
        finish.Set("exposure", exposure);
        Cover();

        Onto();
        var smooth = Use("smooth", 1);
        smooth.SetTexture("scene", FirstSlot, set.Finished.Colour);
        smooth.Set("step_", new Vector2(1f / set.Finished.Width, 1f / set.Finished.Height));
        smooth.Set("isFlipped", isPicture ? 1f : 0);
        Cover();
        onto?.Dispose();

        void Onto()
        {
            if (onto != null)
            {
                onto.Use();
                return;
            }
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        }
    }

    private void Cover()
    {
        Rlgl.EnableVertexArray(nothing);
        Rlgl.DrawVertexArray(0, 3);
    }

    private void Light(GpuProgram program, in View view)
    {
        var mood = view.Mood;
        program.Set("toClip", view.Frustum.ToClip);
        program.Set("eye", view.Eye);
        program.Set("keyFrom", Vector3.Normalize(mood.KeyFrom));
        program.Set("keyLight", mood.Key.ToLight() * (2.4f * mood.KeyStrength));
        program.Set("skyLight", mood.Sky.ToLight() * (1.5f * mood.FillStrength));
        program.Set("groundLight", mood.Ground.ToLight() * (1.5f * mood.FillStrength));
        // Where the air isn't drawn by itself, it takes on the colour of the lamps before the eye.
        var air = mood.Fog.ToLight() + (view.Level < 2 ? lampsBefore * 0.02f : Vector3.Zero);
        program.Set("air", new Vector4(air, 0.062f * mood.FogDensity));
        program.Set("exposure", exposure);
        program.SetTexture("grain", GrainSlot, grain);
        if (view.Level < 2 || shadows == null)
            return;
        program.SetTexture("shadowMap", ShadowSlot, shadows.Texture);
        program.Set("toShadow", shadows.ToMap);
        program.Set("shadowStep", shadows.Step);
    }

    /// <summary>How much light there is where the eye looks.</summary>
    private float BrightnessBefore(in View view)
    {
        var mood = view.Mood;
        lampsBefore = (lights.At(view.Eye + view.Ahead * 2) + lights.At(view.Eye + view.Ahead * 5) + lights.At(view.Eye + view.Ahead * 9)) / 3;
        return Lights.Brightness((mood.Sky.ToLight() + mood.Ground.ToLight()) * (0.75f * mood.FillStrength) + mood.Key.ToLight() * mood.KeyStrength + lampsBefore * 0.6f);
    }

    private void SendLamps(GpuProgram program, Vector3 middle, Vector3 reach, int most)
    {
        var count = lights.Pick(middle, reach, most, lampRows);
        program.Set("lampCount", count);
        program.Set("lamps", lampRows.AsSpan(0, count * 2));
    }

    private void SendJoints(GpuProgram program, Renderer renderer, float part)
    {
        if (renderer is not SkinnedRenderer body)
            return;
        program.Set("pose", jointRows.AsSpan(0, body.Write(part, jointRows) * 3));
    }

    private GpuProgram Use(string name, int level)
    {
        if (!programs.TryGetValue((name, level), out var program))
        {
            var detail = $"LEVEL {level}";
            programs[(name, level)] = program = name.Split('.') switch
            {
                [var kind, "room"] => new("world.vert", kind + ".frag", detail, "ROOM"),
                [var kind, "body"] => new("world.vert", kind + ".frag", detail, "BODY"),
                [var kind, "thing"] => new("world.vert", kind + ".frag", detail),
                ["quads"] => new("quads.vert", "quads.frag", detail),
                _ => new(null, name + ".frag", detail),
            };
        }
        program.Use();
        return program;
    }

    private SceneTargets TargetsFor(int width, int height, int level)
    {
        foreach (var set in targets)
            if (set.Width == width && set.Height == height && set.Level == level)
            {
                set.LastUse = frame;
                return set;
            }
        targets.Add(new(width, height, level) { LastUse = frame });
        return targets[^1];
    }

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    /// <summary>What one camera sees at one moment.</summary>
    private readonly struct View
    {
        public View(Stage stage, Camera camera, float part, double now, int level)
        {
            (Stage, Camera, Part, Now, Level, Mood) = (stage, camera, part, now, level, camera.Mood ?? stage.Mood);
            Pose = stage.PoseOf(camera, part, now);
            var view = Camera.View(Pose);
            Frustum = new(view, camera.FieldOfView, camera.Aspect, camera.Near, camera.Far);
            Eye = Pose.Translation;
            (Right, Up, Ahead) = (new(view.M11, view.M21, view.M31), new(view.M12, view.M22, view.M32), new(view.M13, view.M23, view.M33));
        }

        public Stage Stage { get; }

        public Camera Camera { get; }

        public float Part { get; }

        public double Now { get; }

        public int Level { get; }

        public Mood Mood { get; }

        public Matrix4x4 Pose { get; }

        public Frustum Frustum { get; }

        public Vector3 Eye { get; }

        public Vector3 Right { get; }

        public Vector3 Up { get; }

        public Vector3 Ahead { get; }

        /// <summary>The colour where nothing is; its alpha is 0 when pages shall shine through.</summary>
        public Vector4 Background
        {
            get
            {
                if (Camera.Background is { } own)
                    return Level == 0 ? new(own.R, own.G, own.B, own.A) : new(own.ToLight(), own.A);
                return Level == 0 ? new(Mood.Fog.R, Mood.Fog.G, Mood.Fog.B, 1) : new(Mood.Fog.ToLight(), 1);
            }
        }

        public bool Sees(Renderer renderer) => (Camera.Layers & 1u << renderer.Owner.Layer) != 0;
    }
}
