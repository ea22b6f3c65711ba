namespace GreyBastion.Fight;

/// <summary>The steps of a cut-scene, as a routine. Changes that must also happen on a skip go into <see cref="Cutscene.Finally"/>.</summary>
public delegate IEnumerator<Wait> CutsceneScript(Cutscene scene);
